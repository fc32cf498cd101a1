// A timed practice under way: the user's player runs for the coach, and the minutes count down.
#pragma once

#include "chara/Avatar.h"
#include "classes/auto/AutoTypeCard.h"
#include "runtime/Clock.h"
#include "social/Screen.h"

class AutoPracticeNow : public Screen {
public:
    // `onOver` runs once, after the server has had time to finish the run.
    void init(const Value& result, Handler<> onReturn, Handler<> onOver);

private:
    void countDown();

    Part<AutoTypeCard> _card{this, "card"};
    Part<> _coachBox{this, "coachBox"};
    Part<> _avatarBox{this, "avatarBox"};
    Part<TextField> _restTxt{this, "restTxt"};
    Part<ButtonMotion> _returnBtn{this, "returnBtn"};
    const Ref<Avatar> _avatar = make<Avatar>();

    qint64 _endTime = 0; // by the server's clock
    Ref<Timer> _ticks;
    Handler<> _onOver;
};
