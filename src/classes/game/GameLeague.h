// The league board and the views of a match, as the league scene shows them.
#pragma once

#include "classes/common/league/LeagueView.h"
#include "info/LeagueInformation.h"

inline constexpr ResultMode gameResult{.command = "DOZID.readGalaxyLeagueResult"};
inline constexpr ComparisonMode gameTeamComparison{.command = "DOZID.readTeamCompareInfo"};

inline constexpr LeagueMode gameLeague{
    .title = LeagueInformation::onConvertLeagueName,
    .marksMatchesUnderWay = true,
    .movieQuestion = MovieQuestion::League,
    .result = gameResult,
    .comparison = gameTeamComparison,
};
