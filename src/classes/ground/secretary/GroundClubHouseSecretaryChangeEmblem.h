// The change of the club's emblem: the user chooses one from a strip to drag, and confirms it beside the current one.
#pragma once

#include "classes/ground/secretary/SecretaryPage.h"
#include "touch/DragScroll.h"

#include <optional>

class GroundClubHouseSecretaryChangeEmblem : public SecretaryPage {
public:
    GroundClubHouseSecretaryChangeEmblem() : SecretaryPage("readEmblemList") {}

private:
    void build() override;
    void makeStrip();
    void loadEmblem(int i, const Handler<>& next);
    void select(int i);
    void showList();
    void onTapChangeBtn();
    void onTapConfirmBtn();

    Part<> _box{this, "list.box"};
    Part<TextField> _emptyMark{this, "list.emptyMark"};
    Part<> _leftBtn{this, "list.leftBtn"};
    Part<> _rightBtn{this, "list.rightBtn"};
    Part<ButtonMotion> _changeBtn{this, "list.changeBtn"};
    Part<> _currentBox{this, "detail.box1"};
    Part<> _chosenBox{this, "detail.box2"};
    Part<ButtonMotion> _confirmBtn{this, "detail.changeBtn"};

    Value _goods;
    std::vector<Ref<Clip>> _items;
    std::optional<int> _select;
    Ref<DragScroll> _scroll;
};
