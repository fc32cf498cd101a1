// What the game gives away.
#pragma once

#include "server/Request.h"

void give(Request& request, const Value& present); // `amount` of its entry of the purse, which `purse` names
