// The past rounds of the pool, with the number of users who guessed right in each, and the hit rate.
#pragma once

#include "classes/common/host/ReadingPage.h"

class EventPastResult : public ReadingPage {
public:
    EventPastResult() : ReadingPage("readCalcioHistory") {}

    // `onTapPastDetailBtn` takes the `bid`; `onEmpty` runs when there is no past round.
    void init(Handler<> onReady, Handler<> onReturn, Handler<const Value&> onTapPastDetailBtn, Handler<> onEmpty);

private:
    void build(const Value& reply) override;
    void showRound(const Clip& row, const Value& round);

    Part<TextField> _rateTxt{this, "rateTxt"};
    Parts<> _rows{this, "list"};
    Part<> _emptyMark{this, "emptyMark"};

    Handler<const Value&> _onTapPastDetailBtn;
    Handler<> _onEmpty;
};
