// The avatar maker's list window: the entries of one category as icons, seven to a page.
#pragma once

#include "classes/common/fashion/FashionIcon.h"
#include "qn/ui/SwipePager.h"

#include <map>

class SelectAvatarFrame : public Clip {
public:
    // `worn` is the id of the entry that is marked at first. `onPick` takes an index into the list.
    void open(const QString& key, const Value& list, const Value& worn, Handler<int> onPick);
    void close();

    void pause(); // no pick is taken for a moment, as after every pick

private:
    struct Entry {
        Ref<ButtonMotion> button;
        Ref<FashionIcon> icon;
    };

    void makeEntry(int i, Container* page);
    void markWorn();
    void onTapFashionBtn(int i, const Event& tap);

    Part<> _box{this, "box"};
    Part<ButtonMotion> _leftBtn{this, "leftBtn"};
    Part<ButtonMotion> _rightBtn{this, "rightBtn"};
    const Ref<SwipePager> _pager = make<SwipePager>(_box, _leftBtn, _rightBtn);

    QString _key;
    Value _list;
    Value _worn;
    Handler<int> _onPick;
    std::map<int, Entry> _entries; // of the pages that were needed so far
    double _pressedAt = 0;
    bool _isPausing = false;
    bool _isTurning = false;
};
