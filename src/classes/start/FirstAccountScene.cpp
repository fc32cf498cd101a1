#include "classes/start/FirstAccountScene.h"

#include "runtime/Library.h"
#include "social/SocialInfo.h"

static const SymbolClass<FirstAccountScene> symbol("FirstAccountScene");

void FirstAccountScene::init()
{
    _startBtn->onExecute({this, &FirstAccountScene::takeAccount});
}

void FirstAccountScene::takeAccount()
{
    SocialInfo::instance().changeAccount("local-player", {this, &FirstAccountScene::logIn});
}

void FirstAccountScene::logIn()
{
    SocialInfo& info = SocialInfo::instance();
    info.createSubAccount = false;
    info.writeLogin();
}
