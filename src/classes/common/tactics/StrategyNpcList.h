// The club's default players, three to a page. The user picks the one whose tactic is to be set. Drawn around (0, 0).
#pragma once

#include "classes/common/host/ReadingPage.h"
#include "classes/common/player/PlayerPager.h"

class StrategyNpcList : public ReadingPage {
public:
    StrategyNpcList() : ReadingPage("readTeamDefaultPlayer") {}

    void init(Handler<> onReady, Handler<> onReturn, Handler<qint64> moveStrategyNpc);

private:
    void build(const Value& reply) override;
    void onChoose(const Value& player) { _moveStrategyNpc(player["iid"].integer()); }

    const Ref<PlayerPager> _pager = make<PlayerPager>(this);
    Handler<qint64> _moveStrategyNpc;
};
