// The menu bar on the screens of both cups: only a return button, at this x.
#pragma once

#include "social/SoccerMenu.h"

inline constexpr double cupMenuX = 119;
inline constexpr MenuLayout cupMenu{.returnX = cupMenuX};
