// The ground's modes of the positioning screen.
#pragma once

#include "classes/common/tactics/Positioning.h"
#include "info/GroundInformation.h"

// The eleven in the league or, without `is_league`, in the champions cup. That of another club can't be saved.
inline PositioningMode groundClubHousePosition(qint64 tid = 0)
{
    const GroundInformation& ground = GroundInformation::instance();
    Value readArgs = Value::record();
    if (tid)
        readArgs.set("tid", tid);
    return {.readCommand = ground.is_league ? "readTeamStamem" : "readChampionsCupStamem",
        .readArgs = readArgs,
        .writeCommand = ground.is_league ? "writeTeamStamemPos" : "writeChampionsCupStamemPos",
        .movable = ground.myteam,
        .decidable = !tid};
}

// The players of the battle pattern 1 or 2.
inline PositioningMode groundSelectedPosition(int pattern)
{
    const Value args{{"formation_type", pattern}};
    return {.readCommand = "readSelectedStamem",
        .readArgs = args,
        .writeCommand = "writeSelectedStamemPosition",
        .writeArgs = args};
}
