// The user's practices in the town's rankings.
#pragma once

#include "server/Request.h"

void enterInRankings(Request& request, qint64 streak); // one practice, with its longest run of won duels
