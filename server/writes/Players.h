// What holds for every player that the user names.
#pragma once

#include "server/Request.h"

QString playerName(const Request& request); // the argument `name`; a blank or too wide one is refused
