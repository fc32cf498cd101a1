// The past rounds of the pool, each with how many users have hit, and the hit rate.
#pragma once

#include "social/Screen.h"

class EventPastResult : public Screen {
public:
    void init(Handler<> onReady, Handler<> onReturn, Handler<const Value&> onTapPastDetailBtn); // takes the `bid`

private:
    void onSuccessRead(const Value& reply);
    void showRound(const Clip& row, const Value& round);

    Part<TextField> _rateTxt{this, "rateTxt"};
    Parts<> _rows{this, "list"};
    Part<> _emptyMark{this, "emptyMark"};
    Part<ButtonMotion> _returnBtn{this, "returnBtn"};

    Handler<> _onReady;
    Handler<const Value&> _onTapPastDetailBtn;
};
