// The club's default players, three to a page, to pick the one whose tactic is to be set. It lies around (0, 0).
#pragma once

#include "classes/common/player/PlayerPager.h"
#include "social/Screen.h"

class StrategyNpcList : public Screen {
public:
    void init(Handler<> onReady, Handler<> onReturn, Handler<qint64> moveStrategyNpc);

private:
    void onSuccessRead(const Value& reply);
    void onChoose(const Value& player) { _moveStrategyNpc(player["iid"].integer()); }

    Part<ButtonMotion> _returnBtn{this, "returnBtn"};
    const Ref<PlayerPager> _pager = make<PlayerPager>(this);

    Handler<> _onReady;
    Handler<qint64> _moveStrategyNpc;
};
