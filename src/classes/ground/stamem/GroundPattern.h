// The club's battle pattern in the pages of the match preparation.
#pragma once

#include "runtime/Clip.h"
#include "runtime/TextField.h"

// Shows the name of the pattern that is in force when the plate is created.
class GroundPatternPlate : public Clip {
public:
    GroundPatternPlate();

private:
    Part<TextField> _typeTxt{this, "typeTxt"};
};

// Whether there is a player to prepare. Under a battle pattern that is the selected character; if there is none, a
// dialog says so. `ifUnknown` is the answer when the server has not said who is selected.
bool requirePlayerToPrepare(bool ifUnknown = false);
