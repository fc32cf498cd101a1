// One round of the prediction pool: its prize and deadline, beside the voting form or the results.
#pragma once

#include "classes/common/host/SubScreen.h"

class EventVote : public Screen {
public:
    // Shows the current round, or the past one that `bid` names. Each has its own button to the list of past rounds.
    void init(Handler<> onReady, Handler<> onMovePastResult, std::optional<Value> bid, Handler<> onFault = {});

private:
    void read(Handler<> onFault = {});
    void onSuccessRead(const Value& reply);
    void onCompleteVote();

    Part<> _board{this, "board"};
    Part<TextField> _prizeTxt{this, "board.prizeTxt"};
    Part<TextField> _limitTxt{this, "board.limitTxt"};
    Part<TextField> _countTxt{this, "board.countTxt"};
    Part<ButtonMotion> _pastResultBtn{this, "pastResultBtn"};
    Part<ButtonMotion> _returnBtn{this, "returnBtn"};

    SubScreen _matches{this};
    Handler<> _onReady;
    std::optional<Value> _bid;
};
