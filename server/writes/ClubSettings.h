// What a change of kit or club does to a player.
#pragma once

#include "server/Request.h"

// Replaces those pieces of the old kit that the player at this path of the world wears.
void dress(Request& request, const QString& player, const Value& oldKit, const Value& newKit);
