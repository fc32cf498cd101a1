#include "classes/FirstAccountScene.h"

#include "runtime/Library.h"
#include "social/SocialInfo.h"

static const SymbolClass<FirstAccountScene> symbol("FirstAccountScene");

void FirstAccountScene::init()
{
    _startBtn->onExecute({this, &FirstAccountScene::takeAccount});
}

void FirstAccountScene::takeAccount()
{
    const QString account = QStringLiteral("local-player");
    SocialInfo::instance().userTable->setAccount(account,
        {this,
            [account] {
                SocialInfo& info = SocialInfo::instance();
                info.uid = account;
                info.createSubAccount = false;
                info.writeLogin();
            }},
        {});
}
