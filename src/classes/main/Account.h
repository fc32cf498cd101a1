// The account switcher over the title: one button for each account that this device has, at most three, and one for a
// new account while there is room.
#pragma once

#include "social/Screen.h"

class Account : public Screen {
public:
    // Reads the accounts; `onReady` puts the panel on the display. `onStartLoadScene` leaves the title. It gets true
    // for a new account, and false for the one that was picked, which is then the session's.
    void init(const Handler<>& onReady, const Handler<>& onReturn, const Handler<bool>& onStartLoadScene);

private:
    void onSuccessGetAccounts(const Value& reply);
    void layOut(const Value& userList);
    void onTapAccountBtn(const QString& uid);
    void start(bool newAccount);

    Parts<ButtonMotion> _accountBtns{this, "accountBtn"};
    Part<ButtonMotion> _createAccountBtn{this, "createAccountBtn"};
    Part<ButtonMotion> _returnBtn{this, "returnBtn"};
    Handler<> _onReady;
    Handler<bool> _onStartLoadScene;
};
