// The ad banner has one place on all screens of the shop: over the awning.
#pragma once

#include "social/SocialInfo.h"

inline void addShopBanner()
{
    constexpr QPointF place(248, 0);
    SocialInfo::instance().addAdBanner(place.x(), place.y());
}
