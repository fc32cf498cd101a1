// The club's battle pattern, as the pages of the match preparation show and heed it.
#pragma once

#include "runtime/Clip.h"
#include "runtime/TextField.h"

// Names the pattern that is in force when it is made.
class GroundPatternPlate : public Clip {
public:
    GroundPatternPlate();

private:
    Part<TextField> _typeTxt{this, "typeTxt"};
};

// Whether there is a player to prepare. Under a pattern that is the selected character: the user is told if none is
// set. Where the server has not said who it is, `ifUnknown` counts.
bool requirePlayerToPrepare(bool ifUnknown = false);
