// The four indices of a whole team.
//
//     const StatusSummary team = getTotalTeamStatus(reply["stamem"], reply["head"], formation);
//     statusMc->show(team);
//     totalTxt->setText(team.total());
#pragma once

#include "social/PlayerStatus.h"

// The mean of the starting members, with their equipment, their fit and their place in the formation, plus the bonuses
// of the head coach and the home ground.
StatusSummary getTotalTeamStatus(
    const Value& stamem, const Value& head, const Value& defaultPositions, int homePower = 0);

// The status record of a player whose fit with the team is `cooperation` percent.
Value addCooperation(Value status, double cooperation);
