#include "classes/main/Account.h"

#include "runtime/Library.h"
#include "social/SocialInfo.h"

static const SymbolClass<Account> symbol("Account");

void Account::init(const Handler<>& onReady, const Handler<>& onReturn, const Handler<bool>& onStartLoadScene)
{
    _onStartLoadScene = onStartLoadScene;
    _returnBtn->onExecute(onReturn);
    SocialInfo& info = SocialInfo::instance();
    info.amfService({this,
                        [=, this](const Value& reply) {
                            layOut(reply["list"]);
                            onReady();
                        }},
        {}, "DOZID.writeGetAccounts", {{"uid", info.uid}});
}

void Account::remove()
{
    endLife();
    removeFromParent();
}

void Account::layOut(const Value& userList)
{
    const int count = std::min(userList.size(), _accountBtns.size());
    for (int i = 0; i < _accountBtns.size(); ++i) {
        const QString uid = userList[i]["uid"].text();
        _accountBtns[i]->setVisible(i < count);
        _accountBtns[i]->onExecute({this, [=, this] { onTapAccountBtn(uid); }});
    }
    _createAccountBtn->setVisible(count < _accountBtns.size());
    if (count < _accountBtns.size())
        _createAccountBtn->setY(_accountBtns[count]->y());
    _createAccountBtn->onExecute({this, [this] { start(true); }});
}

void Account::onTapAccountBtn(const QString& uid)
{
    SocialInfo::instance().changeAccount(uid, {this, [this] { start(false); }});
}

// A second button that was tapped just after the first must not start the game once more.
void Account::start(bool newAccount)
{
    remove();
    _onStartLoadScene(newAccount);
}
