// The club's two battle patterns. A call names one by its `formation_type`.
#pragma once

#include "server/Request.h"

// "formation1" or "formation2", as the club has it. Any other is refused.
QString patternOf(const Request& request);

// The club's starting members, with those in their slots who were selected for the pattern.
Value patternEleven(const Request& request);
