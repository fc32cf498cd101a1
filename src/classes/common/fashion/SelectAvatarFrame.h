// The list window of a FashionPicker: the items of one category as tiles, seven to a page.
//
// A tile has `btn` with the holder `box`, and may have `priceTxt` and `deleteBtn`: modules/Families/fashion.svg.
#pragma once

#include "classes/common/fashion/FashionIcon.h"
#include "qn/ui/SwipePager.h"

#include <map>

struct FashionList {
    QString key;  // of the part in a look
    QString path; // the folder of the pictures
    std::vector<Value> items;
    QString tile = "FashionTile";
    int position = 0;         // of the player who would wear them
    Value marked = {};        // the `bid` of the item that is marked at first
    bool zeroIsNone = false;  // an item whose `bid` is 0 stands for wearing none, in any category
    bool picksAtOnce = false; // false: the list opens with the pause that follows every pick
    Handler<const Value&> onPick = {};
    Handler<const Value&> onDelete = {};
};

class SelectAvatarFrame : public Clip {
public:
    void open(FashionList list);
    void close();

private:
    struct Entry {
        Ref<ButtonMotion> button;
        Ref<FashionIcon> icon;
    };

    void pause();
    void endPause();
    void makeEntry(int i, Container* page);
    void showMark();
    void onTapFashionBtn(int i, const Event& tap);
    void onTapDeleteBtn(int i);

    Part<> _pauseMc{this, "pauseMc"}; // over the tiles, in the colour behind them
    const Ref<SwipePager> _pager = make<SwipePager>(this);

    FashionList _list;
    std::map<int, Entry> _entries; // of the pages made so far
    double _pressedAt = 0;
    bool _isPausing = false;
    bool _isTurning = false;
};
