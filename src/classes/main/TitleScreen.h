// The first screen that the user can touch: starts the game, shows the rules, switches the sound, empties the cache
// and, on a device that has an account, opens the account switcher.
#pragma once

#include "base/Value.h"
#include "button/ButtonMotion.h"
#include "classes/common/rules/Rule1.h"
#include "classes/main/Account.h"

class TitleScreen : public Clip {
public:
    // `onStart` leaves the title; it is told whether the user wants a new account, if the user was asked at all.
    void init(Handler<std::optional<bool>> onStart);
    void remove();

    void arm(); // takes taps again, after a start that failed

private:
    void start(std::optional<bool> newAccount);
    void onTapRuleBtn();
    void onTapSoundBtn();
    void onSuccessSwitchSound();
    void onTapDeleteCacheBtn();
    void deleteCache();
    void onCompleteDelete(const QString& receipt, bool deleted);
    void onTapAccountBtn();
    void showAccounts();

    Part<> _titleMc{this, "titleMc"};
    Part<ButtonMotion> _ruleBtn{this, "ruleBtn"};
    Part<ButtonMotion> _deleteCacheBtn{this, "deleteCacheBtn"};
    Part<ButtonMotion> _accountBtn{this, "accountBtn"};
    Part<ButtonMotion> _soundBtn{this, "soundBtn"};
    Handler<std::optional<bool>> _onStart;
    Ref<RulesPanel> _rules;
    Ref<Account> _account;
};
