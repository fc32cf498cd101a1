// What a player's card shows besides the player's own record.
#pragma once

#include "server/Request.h"

// Only the user's own players have a match record; the others get an invented one that fits their club and position.
Value resultOf(const Request& request, const Value& player);
