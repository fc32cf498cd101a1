#include "classes/common/host/ClubVisit.h"

#include "social/SceneNavigator.h"
#include "social/SoccerMenu.h"
#include "social/SocialInfo.h"
#include "sound/SocialSound.h"

namespace {

// Stores what the visited ground changes, and restores it when called.
struct Surroundings {
    SoccerMenu::State menu = SocialInfo::instance().menu->state();
    Ref<Container> menuParent = SocialInfo::instance().menu->parent();
    int menuIndex = menuParent ? menuParent->childIndex(SocialInfo::instance().menu) : 0;
    Handler<> onReturn = SocialInfo::instance().onReturn;
    QString tune = SocialSound::instance().soundNum();
    Handler<> onBack;

    void operator()() const
    {
        SocialInfo& info = SocialInfo::instance();
        info.menu->restore(menu);
        if (menuParent)
            menuParent->addChildAt(info.menu, menuIndex);
        info.onReturn = onReturn;
        SocialSound::instance().onPlaySound(tune);
        onBack();
    }
};

} // namespace

void visitClub(qint64 tid, Handler<> onBack)
{
    if (tid <= 0)
        return;
    SocialInfo& info = SocialInfo::instance();
    SceneNavigator& scenes = info.scenes();
    info.setCtid(tid);
    if (scenes.currentScene() == Scene::ground)
        return info.moveScene(Scene::ground);
    scenes.preScene = scenes.currentScene();
    scenes.returnSceneInit = {&info, Surroundings{.onBack = std::move(onBack)}};
    info.menuBox->addChild(info.menu); // parking the scene would hide a lifted menu
    info.moveScene(Scene::ground, SceneNavigator::Park);
}
