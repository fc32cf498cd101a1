// The club's two battle patterns. A call names one by its `formation_type`.
#pragma once

#include "server/Request.h"

// "formation1" or "formation2", as the club has it. Any other is refused.
QString patternOf(const Request& request);

// The players selected for the places of a pattern's formation, and members of the squad in the other places.
Value patternEleven(const Request& request);

// From now on the club plays in the formation of this pattern, with the members who fit it best. The players selected
// for the pattern only appear in its own list.
void playPattern(Request& request, const QString& pattern);
