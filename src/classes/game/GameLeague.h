// The league board and the views of a match, as the league scene shows them.
#pragma once

#include "classes/common/league/LeagueView.h"
#include "info/LeagueInformation.h"

inline constexpr ResultMode gameResult{.command = "readGalaxyLeagueResult"};
inline constexpr ComparisonMode gameTeamComparison{.command = "readTeamCompareInfo"};

inline constexpr LeagueMode gameLeague{
    .title = LeagueInformation::leagueWithGroup,
    .marksMatchesUnderWay = true,
    .movieQuestion = MovieQuestion::League,
    .result = gameResult,
    .comparison = gameTeamComparison,
};
