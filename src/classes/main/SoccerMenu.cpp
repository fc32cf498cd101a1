#include "classes/main/SoccerMenu.h"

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

// Home, or back to the scene from which the user visits another club.
void SoccerMenu::onTapGroundBtn()
{
    SocialInfo& info = SocialInfo::instance();
    if (info.scenes().preScene.isEmpty())
        return info.moveScene(QStringLiteral("ground"));
    info.moveScene(info.scenes().preScene, SceneNavigator::Return);
    info.scenes().preScene.clear();
}
