// How a user who knows nothing of a screen gets home from it: tries what looks like a way out first, then whatever
// leads on, then anything, each the less willingly the more often it has been tried; fills in fields; waits.
#pragma once

#include "tests/harness/Game.h"

void tapHome(Game& game);   // throws, and names the last taps, when there is no way
void leaveHome(Game& game); // by the menu; throws when that only looks alive
