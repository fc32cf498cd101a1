#include "social/SoccerMenu.h"

#include "runtime/Library.h"
#include "social/SceneNavigator.h"
#include "social/SocialInfo.h"

static const SymbolClass<SoccerMenu> symbol("SoccerMenu");

void SoccerMenu::arm()
{
    practiceBtn->onExecute({this, [] { SocialInfo::instance().moveScene(Scene::training); }});
    gameBtn->onExecute({this, [] { SocialInfo::instance().moveScene(Scene::game); }});
    cityBtn->onExecute({this, [] { SocialInfo::instance().moveScene(Scene::city); }});
    cupBtn->onExecute({this, [] { SocialInfo::instance().moveScene(Scene::cup); }});
    charaChangeBtn->onExecute({this, [] { SocialInfo::instance().moveScene(Scene::subPlayer); }});
    groundBtn->onExecute({this, &SoccerMenu::onTapGroundBtn});
    returnBtn->onExecute({this, [] { SocialInfo::instance().returnScene(); }});
}

void SoccerMenu::layOut(const MenuLayout& layout)
{
    enum GroundFrame { LeadsHome = 2, EndsVisit = 3 };
    setVisible(layout.home || layout.groundX || layout.returnX);
    for (Clip* control : std::initializer_list<Clip*>{practiceBtn, gameBtn, cityBtn, cupBtn, charaChangeBtn, charaBox})
        control->setVisible(layout.home);
    groundBtn->setVisible(layout.groundX.has_value());
    groundBtn->setX(layout.groundX.value_or(groundBtn->x()));
    groundBtn->gotoAndStop(SocialInfo::instance().scenes().preScene.isEmpty() ? LeadsHome : EndsVisit);
    returnBtn->setVisible(layout.returnX.has_value());
    returnBtn->setX(layout.returnX.value_or(returnBtn->x()));
}

SoccerMenu::State SoccerMenu::state()
{
    State state;
    for (Clip* control : std::initializer_list<Clip*>{
             this, returnBtn, groundBtn, practiceBtn, gameBtn, cityBtn, cupBtn, charaChangeBtn, charaBox})
        state.push_back({control, control->visible(), control->x(), control->currentFrame()});
    return state;
}

void SoccerMenu::restore(const State& state)
{
    for (const auto& [control, visible, x, frame] : state) {
        control->setVisible(visible);
        control->setX(x);
        control->gotoAndStop(frame);
    }
}

void SoccerMenu::showAvatar(const Value& player, Handler<Avatar*> onComplete)
{
    removeAvatar();
    _avatar = make<Avatar>();
    charaBox->addChildAt(_avatar, 0);
    _avatar->init(std::move(onComplete), player);
}

void SoccerMenu::removeAvatar()
{
    charaBox->removeChild(_avatar);
    _avatar = nullptr;
}

void SoccerMenu::onTapGroundBtn()
{
    SocialInfo::instance().scenes().endVisit();
}
