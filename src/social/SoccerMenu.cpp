#include "social/SoccerMenu.h"

#include "runtime/Library.h"
#include "social/SocialInfo.h"

static const SymbolClass<SoccerMenu> symbol("SoccerMenu");

void SoccerMenu::arm()
{
    const auto leadTo = [this](ButtonMotion* button, const char* scene) {
        button->onExecute({this, [=] { SocialInfo::instance().moveScene(QString::fromLatin1(scene)); }});
    };
    leadTo(practiceBtn, "training");
    leadTo(gameBtn, "game");
    leadTo(cityBtn, "city");
    leadTo(cupBtn, "cup");
    groundBtn->onExecute({this, &SoccerMenu::onTapGroundBtn});
    returnBtn->onExecute({this, [] { SocialInfo::instance().returnScene(); }});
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
    if (!_avatar)
        return;
    _avatar->remove();
    _avatar->removeFromParent();
    _avatar = nullptr;
}

// Home, or back to the scene from which the user visits another club.
void SoccerMenu::onTapGroundBtn()
{
    SocialInfo& info = SocialInfo::instance();
    const QString preScene = std::exchange(info.scenes().preScene, {});
    if (preScene.isEmpty())
        info.moveScene("ground");
    else
        info.moveScene(preScene, SceneNavigator::Return);
}
