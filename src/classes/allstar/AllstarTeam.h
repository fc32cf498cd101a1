// The page of an all-star side: coach, formation and eleven. For its members it also has buttons to the board, the
// positioning, the tactic and the cheer.
#pragma once

#include "base/MatchProgress.h"
#include "classes/allstar/AllstarSide.h"
#include "classes/common/host/SubScreen.h"
#include "classes/common/team/TeamSheet.h"

class AllstarTeam : public Screen {
public:
    void init(const AllstarSide& side, MatchProgress progress, Handler<> onReturn);

private:
    void onTapTeamBoardBtn();
    void onTapPositioningBtn();
    void onTapStrategyBtn();
    void onTapAidBtn();

    Part<TextField> _nameTxt{this, "nameTxt"};
    Part<> _colours{this, "colours"}; // a frame for each side
    Part<TeamSheet> _sheet{this, "sheet"};
    Part<> _outsiderMark{this, "outsiderMark"};
    Part<ButtonMotion> _returnBtn{this, "returnBtn"};
    Part<ButtonMotion> _teamBoardBtn{this, "teamBoardBtn"};
    Part<ButtonMotion> _positioningBtn{this, "positioningBtn"};
    Part<ButtonMotion> _strategyBtn{this, "strategyBtn"};
    Part<ButtonMotion> _aidBtn{this, "aidBtn"};

    SubScreen _dialog{this};
    Value _tid;
};
