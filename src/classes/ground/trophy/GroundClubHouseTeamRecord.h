// A club's record in each class of the league, and its trophies. It fills the stage and is left by the menu bar's
// return button, which may stand anywhere below y 500.
//
//     _page.open<GroundClubHouseTeamRecord>({.menu = MenuLayout{.returnX = 119}}).init(tid, _page.ready());
#pragma once

#include "social/Screen.h"

class GroundClubHouseTeamRecord : public Screen {
public:
    void init(qint64 tid, Handler<> onReady);
};
