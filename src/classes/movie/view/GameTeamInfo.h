// The page of one team in a match: its sheet, and how its strategy fares against the opponent's.
#pragma once

#include "classes/common/team/TeamSheet.h"
#include "runtime/TextField.h"

struct MovieTeamsInfo;

class GameTeamInfo : public Clip {
public:
    void update(const MovieTeamsInfo& info, int side, bool isFirst);

private:
    const Part<TeamBlock> _blocks[6]{
        {this, "title"}, {this, "total"}, {this, "values"}, {this, "coach"}, {this, "formation"}, {this, "member"}};
    Part<TextField> _leagueTxt{this, "title.leagueTxt"};
    Part<> _flagBox{this, "coach.flagBox"};
    Part<TextField> _firstMemberBack{this, "firstMemberBack"};
    Part<TextField> _secondMemberBack{this, "secondMemberBack"};
    Part<> _strategyGood{this, "strategyGood"};
    Part<> _strategyEven{this, "strategyEven"};
    Part<> _strategyBad{this, "strategyBad"};
};
