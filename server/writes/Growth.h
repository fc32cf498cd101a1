// How the user's main player grows.
#pragma once

#include "server/Request.h"

// Raises a status ("shoot_saving") as far as its growth maximum allows, and counts the gain for the missions.
void raiseStatus(Request& request, const QString& key, qint64 gain);

bool isFullyGrown(const Request& request, const QString& key);
