// What the players of a team come to together.
//
//     const StatusSummary team = getTotalTeamStatus(reply["stamem"], reply["head"], formation);
//     statusMc->show(team);
//     totalTxt->setText(team.total());
#pragma once

#include "social/PlayerStatus.h"

// The mean of the starting members, each with its equipment, its fit and its place in the formation, and what the head
// coach and the home ground add to it.
StatusSummary getTotalTeamStatus(
    const Value& stamem, const Value& head, const Value& defaultPositions, int homePower = 0);

// The status record of a player who fits its team by so many percent.
Value addCooperation(Value status, double cooperation);
