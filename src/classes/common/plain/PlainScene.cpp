#include "classes/common/plain/PlainScene.h"

#include "runtime/Library.h"
#include "social/SocialInfo.h"

static const SymbolClass<PlainScene> symbol("PlainScene");

void PlainScene::init()
{
    const bool isHome = SocialInfo::instance().scenes().currentScene() == "ground";
    const Ref<SoccerMenu>& menu = SocialInfo::instance().menu;
    menu->returnBtn->setVisible(false);
    menu->groundBtn->setVisible(!isHome);
    menu->charaChangeBtn->setVisible(isHome);
    menu->charaBox->setVisible(isHome);
    if (isHome) {
        SocialInfo& info = SocialInfo::instance();
        info.amfService({this, [menu](const Value& reply) { menu->showAvatar(reply["player"]); }}, {},
            "DOZID.readGroundInfo", {{"session_id", info.seid}});
    }
}
