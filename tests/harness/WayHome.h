// Finds the way home from any screen, like a user who has never seen it. Tries what looks like a way back first, then
// what leads on, then anything, and prefers controls that it has tried less often. Also fills in fields and waits.
#pragma once

#include "tests/harness/Game.h"

void tapHome(Game& game);   // throws, and names the last taps, if it finds no way
void leaveHome(Game& game); // through the menu; throws if the menu does nothing
