// Where the starting members stand, in a team made for one occasion. `club` has the form of cast/clubs.
#pragma once

#include "server/Request.h"

Value readPointsOf(const Request& request, const QString& occasion, const Value& club);
void writePointsOf(Request& request, const QString& occasion, const Value& club); // of the call's `stamems`
