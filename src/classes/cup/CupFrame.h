// Where the screens of both cups have the menu bar's one button, and the ad banner.
#pragma once

#include "social/SoccerMenu.h"
#include "social/SocialInfo.h"

inline constexpr double cupMenuX = 119;
inline constexpr MenuLayout cupMenu{.returnX = cupMenuX};

inline void addCupAdBanner()
{
    constexpr QPointF place(298, 515);
    SocialInfo::instance().addAdBanner(place.x(), place.y());
}
