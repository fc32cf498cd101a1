// The first screen that the user can touch: starts the game, shows the rules, switches the sound, empties the cache
// and, on a device that has an account, opens the account switcher.
#pragma once

#include "classes/common/host/SubScreen.h"

class TitleScreen : public Screen {
public:
    // `onStart` leaves the title; it is told whether the user wants a new account, if the user was asked at all.
    void init(Handler<std::optional<bool>> onStart);
    void remove() override;

    void arm(); // takes taps again, after a start that failed

private:
    void start(std::optional<bool> newAccount);
    void onTapRuleBtn();
    void onTapSoundBtn();
    void onTapDeleteCacheBtn();
    void deleteCache();
    void onCompleteDelete(const QString& receipt, bool deleted);
    void onTapAccountBtn();

    Part<> _titleMc{this, "titleMc"};
    Part<ButtonMotion> _ruleBtn{this, "ruleBtn"};
    Part<ButtonMotion> _deleteCacheBtn{this, "deleteCacheBtn"};
    Part<ButtonMotion> _accountBtn{this, "accountBtn"};
    Part<ButtonMotion> _soundBtn{this, "soundBtn"};
    SubScreen _dialog{this};

    Handler<std::optional<bool>> _onStart;
};
