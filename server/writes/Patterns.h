// The club's two battle patterns. A call names one by its `formation_type`.
#pragma once

#include "server/Request.h"

// "formation1" or "formation2", as the club has it. Any other is refused.
QString patternOf(const Request& request);

// The club's starting members, each replaced by the player selected for that slot, if there is one.
Value patternEleven(const Request& request);
