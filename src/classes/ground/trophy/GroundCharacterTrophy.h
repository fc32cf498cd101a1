// The trophy cabinet of one player: the rankings, both cups and the classes of the league.
#pragma once

#include "classes/ground/trophy/TrophyCabinet.h"

class GroundCharacterTrophy : public TrophyCabinet {
public:
    void init(qint64 iid, Handler<> onReady, Handler<> onReturn);

private:
    void onSuccessRead(const Value& reply);

    Part<ButtonMotion> _returnBtn{this, "returnBtn"};
    Handler<> _onReady;
};
