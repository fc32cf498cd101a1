// The categories of a look as a row of tabs, and the list that a tab opens. A tap anywhere else closes the list.
//
//     _picker->init({this, &Maker::openList}, _avatarBox);
//
//     void Maker::openList(const QString& key) { _picker->open({.key = key, .path = …, .items = …, .onPick = …}); }
//
// Its drawing has `frame`, the tabs `wear` and, where accessories are offered, `acce`.
#pragma once

#include "classes/common/fashion/SelectAvatarFrame.h"
#include "classes/common/maker/MakerPreview.h"

class FashionPicker : public Clip {
public:
    static QStringList wearKeys();
    static QStringList accessoryKeys();

    FashionPicker();

    void init(Handler<const QString&> onTapTab, MakerPreview* preview); // `preview` makes room for the list

    void open(FashionList list);
    void close();

    void showAccessories(bool shown); // shows their tabs in place of the others
    bool showsAccessories() const { return !_wear->visible(); }

private:
    void selectTab(const QString& key); // "": none
    void onTapStage();

    Part<> _wear{this, "wear"};
    const Ref<Clip> _acce = find("acce");
    Part<SelectAvatarFrame> _frame{this, "frame"};
    Ref<MakerPreview> _preview;

    std::map<QString, Ref<ButtonMotion>> _tabs;
    bool _closeFlag = true; // the next tap that reaches the stage closes the list
};
