// What a player's card tells beyond the player's own record.
#pragma once

#include "server/Request.h"

// Only the user's own players have a match record; the others get one that fits their club and their position.
Value resultOf(const Request& request, const Value& player);
