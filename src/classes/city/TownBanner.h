// The ad banner has one place on the hub and in the shop, the gacha town, the exchange office and the factory: over the
// title.
#pragma once

#include "social/SocialInfo.h"

inline void addTownBanner()
{
    constexpr QPointF place(248, 0);
    SocialInfo::instance().addAdBanner(place.x(), place.y());
}
