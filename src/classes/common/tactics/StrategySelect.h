// Asks whose individual tactic to set, the user's player's or a default player's, and opens it. Drawn around (0, 0).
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
    SubScreen _npcList{this}; // stays open, but hidden, while a default player's tactic is shown
    SubScreen _strategy{this};
};
