// The choice of the selected character among the user's own players.
#pragma once

#include "classes/ground/pattern/CandidateList.h"

class GroundSelectedPlayerSelect : public CandidateList {
public:
    void init(Handler<> onReady, Handler<> onReturn);

private:
    void onSuccessRead(const Value& reply);
    void decide(const Value& player, int slot) override;

    Handler<> _onReady;
};
