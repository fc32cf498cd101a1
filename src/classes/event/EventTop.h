// The top of the event scene. It shows the pool's current round, the list of its past rounds, or one of those; each
// stays until the next has been read.
#pragma once

#include "classes/common/host/SubScreen.h"

class EventTop : public Screen {
public:
    // `onReturn` also runs if the first read fails.
    void init(Handler<> onReady, Handler<> onReturn, Handler<> onMoveLeague);

private:
    void openCurrentRound(Handler<> onFault = {});
    void openPastRound(const Value& bid);
    void onShowCurrentRound();
    void openPastResult();
    void showWayHome(bool isPast);

    Part<> _secretary{this, "secretary"};
    Part<ButtonMotion> _returnBtn{this, "returnBtn"};
    Part<ButtonMotion> _homeBtn{this, "homeBtn"};
    Part<ButtonMotion> _aLeagueBtn{this, "aLeagueBtn"};

    SubScreen _page{this, SubScreen::WhenReady};
    Handler<> _onReady;
};
