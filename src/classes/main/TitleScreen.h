// The first screen that the user can touch: starts the game, shows the rules, switches the sound, empties the cache
// and, on a device that has an account, opens the account switcher.
#pragma once

#include "classes/common/host/SubScreen.h"

class TitleScreen : public Screen {
public:
    void init(Handler<bool> onStart); // `onStart` leaves the title; it gets true for a new account
    void remove() override;

    void arm() { setTouchable(true); } // takes taps again, after a start that failed

private:
    void start(bool newAccount);
    void onTapRuleBtn();
    void onTapSoundBtn();
    void onTapDeleteCacheBtn();
    void deleteCache();
    void onTapAccountBtn();

    Part<> _titleMc{this, "titleMc"};
    Part<ButtonMotion> _ruleBtn{this, "ruleBtn"};
    Part<ButtonMotion> _deleteCacheBtn{this, "deleteCacheBtn"};
    Part<ButtonMotion> _accountBtn{this, "accountBtn"};
    Part<ButtonMotion> _soundBtn{this, "soundBtn"};
    SubScreen _dialog{this};

    Handler<bool> _onStart;
};
