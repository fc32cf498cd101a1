// What the game gives away.
#pragma once

#include "server/Request.h"

// Whether a daily present has been taken: `lastDay` is today, or tomorrow if the clock was set back a little. A later
// day comes from a wrong clock and does not count.
bool isTaken(const Value& lastDay);

void give(Request& request, const Value& present); // adds `amount` to the entry of world/purse that `purse` names
