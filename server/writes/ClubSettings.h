// What follows from a change of the club's settings, or of the club.
#pragma once

#include "server/Request.h"

// The player at this path of the world changes those pieces of the old kit that he wears.
void dress(Request& request, const QString& player, const Value& oldKit, const Value& newKit);
