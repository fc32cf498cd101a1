#include "classes/common/plain/PlainScene.h"

#include "runtime/Library.h"
#include "social/SocialInfo.h"

static const SymbolClass<PlainScene> symbol("PlainScene");

void PlainScene::init()
{
    const Ref<SoccerMenu>& menu = SocialInfo::instance().menu;
    menu->returnBtn->setVisible(false);
    menu->groundBtn->setVisible(true);
    menu->charaChangeBtn->setVisible(false);
    menu->charaBox->setVisible(false);
}
