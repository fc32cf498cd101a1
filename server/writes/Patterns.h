// The club's two battle patterns. A call names one by its `formation_type`.
#pragma once

#include "server/Request.h"

// "formation1" or "formation2", as the club has it. Any other is refused.
QString patternOf(const Request& request);

// The players selected for the places of a pattern's formation, and members of the squad in the other places.
Value patternEleven(const Request& request);

// Call it when the club has other formations: forgets the players selected for the old ones, and chooses an eleven for
// the pattern that is in force.
void renewPatterns(Request& request);
