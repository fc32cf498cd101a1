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
    SocialInfo& info = SocialInfo::instance();
    info.changeAccount("local-player", {this, [&info] {
                                            info.createSubAccount = false;
                                            info.writeLogin();
                                        }});
}
