// When a player last logged in, by the server's clock: a time such as "09:05" within a day, then "1日前" and so on.
#pragma once

#include "base/Value.h"

QString loginAgeText(const Value& player); // "-" for a default player
