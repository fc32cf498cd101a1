// The change of the club's home or away kit. The designs are sorted by colour; the other kit's colour is locked.
#pragma once

#include "classes/ground/secretary/SecretaryCatalogue.h"

class GroundClubHouseSecretaryChangeUniform : public SecretaryCatalogue {
public:
    GroundClubHouseSecretaryChangeUniform() : SecretaryCatalogue("readUniformList") {}

private:
    void build() override;
    void showTop();
    void openList(bool isHome);
    void showList();
    void showColor(int index);
    void fillEntry(Clip& entry, const Value& kit) override;
    void loadEntry(Clip& entry, const Value& kit, const Handler<>& next) override;
    void openDetail() override;
    void onTapChangeBtn();

    Part<ButtonMotion> _homeBtn{this, "top.homeBtn"};
    Part<ButtonMotion> _awayBtn{this, "top.awayBtn"};
    Part<> _titleHome{this, "list.titleHome"};
    Part<> _titleAway{this, "list.titleAway"};
    Parts<ButtonMotion> _colorBtns{&part("list"), "colorBtn"};
    Part<> _colorMark{this, "list.colorMark"};
    Part<> _boxCurrent{this, "detail.boxCurrent"};
    Part<> _boxSelected{this, "detail.boxSelected"};
    Part<ButtonMotion> _changeBtn{this, "detail.changeBtn"};

    bool _isHome = true;
};
