// Where the screens of both cups have the menu bar's one button.
#pragma once

#include "social/SoccerMenu.h"

inline constexpr double cupMenuX = 119;
inline constexpr MenuLayout cupMenu{.returnX = cupMenuX};
