// How long ago a player has last logged in, by the server's clock: "09:05" within a day, then "1日前" and so on.
#pragma once

#include "base/Value.h"

QString loginAgeText(const Value& player); // "-" for a default player
