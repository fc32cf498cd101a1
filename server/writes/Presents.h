// What the game gives away.
#pragma once

#include "server/Request.h"

// Whether what comes once a day has been taken: `lastDay` is today, or tomorrow where the clock was set back a little.
// A later day was written by a clock that was wrong.
bool isTaken(const Value& lastDay);

void give(Request& request, const Value& present); // `amount` of its entry of the purse, which `purse` names
