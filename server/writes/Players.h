// The rules for names that the user gives to players.
#pragma once

#include "server/Request.h"

QString playerName(const Request& request); // the argument `name`; a blank or too wide one is refused
