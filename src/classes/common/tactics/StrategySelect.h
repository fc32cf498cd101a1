// Asks whose individual tactic is to be set, the user's player's or a default player's, and leads to it. It lies around
// (0, 0).
//
//     _page.show<StrategySelect>().init();
#pragma once

#include "classes/common/host/SubScreen.h"

class StrategySelect : public Screen {
public:
    void init();

protected:
    virtual void onTapSelfBtn() { openStrategy({}); }
    void openStrategy(std::optional<qint64> iid);

private:
    void onTapNpcBtn();
    void moveStrategyNpc(qint64 iid) { openStrategy(iid); }

    Part<> _main{this, "main"};
    Part<ButtonMotion> _selfBtn{this, "main.selfBtn"};
    Part<ButtonMotion> _npcBtn{this, "main.npcBtn"};
    SubScreen _npcList{this}; // waits as it is while a default player's tactic shows
    SubScreen _strategy{this};
};
