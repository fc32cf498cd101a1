#include "classes/main/Account.h"

#include "social/SocialInfo.h"

static const SymbolClass<Account> symbol("Account");

void Account::init(const Handler<>& onReady, const Handler<>& onReturn, const Handler<bool>& onStartLoadScene)
{
    _onReady = onReady;
    _onStartLoadScene = onStartLoadScene;
    _returnBtn->onExecute(onReturn);
    SocialInfo& info = SocialInfo::instance();
    info.amfService({this, &Account::onSuccessGetAccounts}, {}, "DOZID.writeGetAccounts", {{"uid", info.uid}});
}

void Account::onSuccessGetAccounts(const Value& reply)
{
    layOut(reply["list"]);
    _onReady();
}

void Account::layOut(const Value& userList)
{
    int count = 0;
    for (const Value& user : userList) {
        if (count == _accountBtns.size())
            break;
        const QString uid = user["uid"].text();
        _accountBtns[count++]->onExecute({this, [=, this] { onTapAccountBtn(uid); }});
    }
    for (int i = 0; i < _accountBtns.size(); ++i)
        _accountBtns[i]->setVisible(i < count);
    _createAccountBtn->setVisible(count < _accountBtns.size());
    if (count < _accountBtns.size())
        _createAccountBtn->setY(_accountBtns[count]->y());
    _createAccountBtn->onExecute({this, [this] { start(true); }});
}

void Account::onTapAccountBtn(const QString& uid)
{
    SocialInfo::instance().changeAccount(uid, {this, [this] { start(false); }});
}

// A second button, tapped just after the first, must not start the game again.
void Account::start(bool newAccount)
{
    endLife();
    _onStartLoadScene(newAccount);
}
