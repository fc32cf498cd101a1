// The league board as the league scene shows it.
#pragma once

#include "classes/common/league/LeagueView.h"
#include "info/LeagueInformation.h"

inline constexpr LeagueMode gameLeague{
    .title = LeagueInformation::onConvertLeagueName,
    .hidesBannerWhileReading = true,
    .marksMatchesUnderWay = true,
    .movieQuestion = MovieQuestion::League,
};
