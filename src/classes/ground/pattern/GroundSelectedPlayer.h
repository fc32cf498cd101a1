// Who plays in each slot of a battle pattern.
#pragma once

#include "classes/ground/pattern/CandidateList.h"

class GroundSelectedPlayer : public CandidateList {
public:
    void init(Handler<> onReady, Handler<> onReturn, int type); // the pattern: 1 or 2

private:
    void onSuccessRead(const Value& reply);
    void decide(const Value& player, int slot) override;

    Part<TextField> _typeTxt{this, "typeTxt"};

    Handler<> _onReady;
    int _type = 0;
};
