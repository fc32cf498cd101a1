// A club's record in each class of the league, and its trophies. It fills the stage and is left by the menu bar's
// return button.
//
//     _page.open<GroundClubHouseTeamRecord>({.menu = MenuLayout{.returnX = 119}}).init(tid, _page.ready());
#pragma once

#include "classes/common/host/LiftedParts.h"
#include "classes/ground/trophy/TrophyCabinet.h"

class GroundClubHouseTeamRecord : public TrophyCabinet {
public:
    void init(qint64 tid, Handler<> onReady);

private:
    void onSuccessRead(const Value& reply);

    Part<> _signboard{this, "signboard"};
    LiftedParts _lifted{this};
    Handler<> _onReady;
};
