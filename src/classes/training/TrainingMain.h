// The training hub: two pages of buttons that lead to everything that improves the user's player.
#pragma once

#include "chara/ChatterCharacter.h"
#include "classes/common/host/SubScreen.h"
#include "qn/ui/SwipePager.h"
#include "social/SceneModule.h"

class TrainingMain : public SceneModule {
public:
    void init() override;

private:
    void onSuccessRead(const Value& reply);
    void makePage(int i, Container* page);
    void armFirstPage(const Clip& page);
    void armSecondPage(const Clip& page);
    SubScreen::Options overHub(SubScreen::Place place, const MenuLayout& menu = {});
    void onTapSkillDrinkBtn();
    void onTapAbroadBtn();
    void onTapRegistBtn();
    void onTapStrategyBtn();
    template <class Page>
    void openPage();

    Part<> _main{this, "main"};
    Part<ChatterCharacter> _secretary{this, "main.secretary"};
    const Ref<SwipePager> _pager = make<SwipePager>(&part("main"));
    SubScreen _opened{this};
};
