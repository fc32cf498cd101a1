// Players under the tabs of their positions, one to a page with figure, indices and record; the one on show can be
// decided on. It fills the stage. Its drawing is like GroundCandidateList.
//
//     showPlayers(positions, reply["players"]);
//
//     void CaptainChoice::decide(const Value& player, int slot) { … }
#pragma once

#include "classes/common/player/PlayerPanel.h"
#include "classes/common/tabs/PositionTabs.h"
#include "qn/ui/SwipePager.h"
#include "social/Screen.h"

#include <map>

class CandidateList : public Screen {
public:

protected:
    // The tabs run from the last slot, which is shown first, to the first. A player's status counts as it stands.
    void showPlayers(std::vector<int> positions, const Value& players);

    virtual void decide(const Value& player, int slot) = 0;

    Part<ButtonMotion> returnBtn{this, "returnBtn"};

private:
    void showTab(int tab);
    void makePage(int i, Container* holder);
    void onTapDecideBtn();

    Part<PositionTabs> _tabs{this, "tabs"};
    Part<> _nobody{this, "nobody"};
    Part<ButtonMotion> _decideBtn{this, "decideBtn"};
    const Ref<SwipePager> _pager = make<SwipePager>(this);

    std::vector<int> _positions; // by slot
    Value _players;
    int _num = 0; // the slot on show
    Value _currentPlayers;
    std::map<int, Ref<PlayerPanel>> _panels; // of the pages that were made
};
