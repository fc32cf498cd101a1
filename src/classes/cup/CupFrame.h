// The place of the menu bar's only button on the screens of both cups.
#pragma once

#include "social/SoccerMenu.h"

inline constexpr double cupMenuX = 119;
inline constexpr MenuLayout cupMenu{.returnX = cupMenuX};
