// The ability factory's front: the workshop and the factory girl. Both stay visible behind and beside all screens of
// the factory.
#pragma once

#include "classes/city/factory/CityCharacterFactory.h"
#include "classes/common/host/SubScreen.h"

class CityFactory : public Screen {
public:
    void init(Handler<> onReturn);

private:
    template <class Flow>
    void openFlow();
    template <class Page>
    void openPage();
    void onTapExplainBtn();
    SubScreen::Options leaveTop(Handler<> onShow);
    void bringGirlForward();
    void onShowPage();
    void welcome();

    Part<CityCharacterFactory> _girl{this, "girl"};
    Part<> _top{this, "top"};
    Part<ButtonMotion> _addStatusBtn{this, "top.addStatusBtn"};
    Part<ButtonMotion> _powerUpBtn{this, "top.powerUpBtn"};
    Part<ButtonMotion> _materialBookBtn{this, "top.materialBookBtn"};
    Part<ButtonMotion> _rankingBtn{this, "top.rankingBtn"};
    Part<ButtonMotion> _explainBtn{this, "top.explainBtn"};
    Part<ButtonMotion> _returnBtn{this, "top.returnBtn"};

    SubScreen _page{this};
};
