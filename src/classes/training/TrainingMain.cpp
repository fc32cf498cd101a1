#include "classes/training/TrainingMain.h"

#include "classes/common/abroad/AbroadList.h"
#include "classes/common/register/RegisterWizard.h"
#include "classes/training/TrainingChangeStrategy.h"
#include "classes/training/equipment/TrainingSkillDrink.h"
#include "classes/training/mission/TrainingMission.h"
#include "classes/training/tips/TrainingGokui.h"
#include "social/SocialInfo.h"

static const SymbolClass<TrainingMain> symbol("TrainingMain");

namespace {

constexpr double groundBtnX = 119;
constexpr int pageCount = 2;
constexpr TapLimit tapLimit{.x = 30};

void arm(const Clip& page, const char* button, Handler<> action)
{
    page.part<ButtonMotion>(button).onExecute(std::move(action), tapLimit);
}

} // namespace

void TrainingMain::init()
{
    _main->setVisible(false);
    SocialInfo& info = SocialInfo::instance();
    info.menu->layOut({.groundX = groundBtnX});
    callLoading("readTrainingInfo", {}, {this, &TrainingMain::onSuccessRead}, {this, returnToGround});
}

void TrainingMain::onSuccessRead(const Value& reply)
{
    _main->setVisible(true);
    _pager->init({.count = pageCount, .onMake = {this, &TrainingMain::makePage}});
    _secretary->onSpeak(reply["msg"].text());
}

void TrainingMain::makePage(int i, Container* page)
{
    const Ref<Clip> buttons = create(QString("TrainingTopPage%1").arg(i + 1));
    page->addChild(buttons);
    if (i == 0)
        armFirstPage(*buttons);
    else
        armSecondPage(*buttons);
}

void TrainingMain::armFirstPage(const Clip& page)
{
    arm(page, "practiceBtn", {this, [] { SocialInfo::instance().moveScene(Scene::practice); }});
    arm(page, "autoBtn", {this, [] { SocialInfo::instance().moveScene(Scene::autoPractice); }});
    arm(page, "skillDrinkBtn", {this, &TrainingMain::onTapSkillDrinkBtn});
}

void TrainingMain::armSecondPage(const Clip& page)
{
    arm(page, "abroadBtn", {this, &TrainingMain::onTapAbroadBtn});
    arm(page, "subPlayerBtn", {this, [] { SocialInfo::instance().moveScene(Scene::subPlayer); }});
    arm(page, "registBtn", {this, &TrainingMain::onTapRegistBtn});
    arm(page, "missionBtn", {this, &TrainingMain::openPage<TrainingMission>});
    arm(page, "strategyBtn", {this, &TrainingMain::onTapStrategyBtn});
    arm(page, "gokuiBtn", {this, &TrainingMain::openPage<TrainingGokui>});
}

// The options of a screen that hides the hub's buttons while it is shown.
SubScreen::Options TrainingMain::overHub(SubScreen::Place place, const MenuLayout& menu)
{
    return {.place = place, .replaces = {_main}, .menu = menu};
}

void TrainingMain::onTapSkillDrinkBtn()
{
    _opened.show<TrainingSkillDrink>(overHub(SubScreen::Stage)).init(_opened.back());
}

void TrainingMain::onTapAbroadBtn()
{
    _opened.open<AbroadList>(overHub(SubScreen::Inside, {.returnX = groundBtnX})).init(_opened.ready(), _opened.back());
}

void TrainingMain::onTapRegistBtn()
{
    _opened.show<RegisterWizard>(overHub(SubScreen::Inside, RegisterWizard::menu)).init();
}

void TrainingMain::onTapStrategyBtn()
{
    _opened.show<TrainingChangeStrategy>(overHub(SubScreen::Dialog)).init(_opened.back());
}

template <class Page>
void TrainingMain::openPage()
{
    _opened.open<Page>(overHub(SubScreen::Stage)).init(_opened.ready(), _opened.back());
}
