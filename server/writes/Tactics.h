// The points at which the starting members stand, for a team that is put together for one match. They are stored under
// `occasion`; `club` has the form of cast/clubs.
#pragma once

#include "server/Request.h"

Value readPointsOf(const Request& request, const QString& occasion, const Value& club);
void writePointsOf(Request& request, const QString& occasion, const Value& club); // stores the call's `stamems`
