// One side as it is presented: its name, coach, plan and values, and its eleven on a small pitch.
#pragma once

#include "classes/movie/model/MovieTeamPlayerAvatarInfo.h"
#include "classes/movie/model/MovieTeamsInfo.h"
#include "social/StatusPanel.h"

class IntroPanel : public Clip {
public:
    void fill(const MovieTeamsInfo& info, int side, const MovieTeamPlayerAvatarInfo& avatars); // hides the members
    void reveal(int member);
    void drift(); // moves the lawn behind the panel by one step

private:
    Part<> _fieldMC{this, "fieldMC"};
    Part<> _teamNameBack{this, "teamNameBack"};
    Part<> _emblemBase{this, "emblemBase"};
    Part<> _headBase{this, "headBase"};
    Part<> _countryBase{this, "countryBase"};
    Part<TextField> _teamNameTxt{this, "teamNameTxt"};
    Part<TextField> _leagueNameTxt{this, "leagueNameTxt"};
    Part<TextField> _headTxt{this, "headTxt"};
    Part<TextField> _strategyTxt{this, "strategyTxt"};
    Part<TextField> _formationTxt{this, "formationTxt"};
    Part<StatusPanel> _statusMc{this, "statusMc"};
    Parts<> _members{this, "p"};
};
