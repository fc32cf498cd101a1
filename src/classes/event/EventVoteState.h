// The voting form of the pool: a home win, a draw or an away win for each match. It opens with five draws.
#pragma once

#include "classes/event/EventMatchRow.h"

class EventVoteState : public Screen {
public:
    void init(const Value& round, Handler<> onCompleteVote);

private:
    void armCheck(int index, const char* check, qint64 pick);
    void choose(int index, const char* check, qint64 pick);
    void onTapVoteBtn();

    Parts<EventMatchRow> _rows{this, "list"};
    Part<ButtonMotion> _voteBtn{this, "voteBtn"};

    Value _vote; // as it will be sent
    Handler<> _onCompleteVote;
};
