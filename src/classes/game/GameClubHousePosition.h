// The positioning screen as the league scene has it. The team information keeps its button hidden in every phase.
#pragma once

#include "classes/common/tactics/Positioning.h"

inline PositioningMode gameClubHousePosition()
{
    return {.readCommand = "DOZID.readTeamStamem",
        .writeCommand = "DOZID.writeTeamStamemPos",
        .owner = PositioningMode::Player};
}
