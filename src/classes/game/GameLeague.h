// The league board and the views of a match, as the league scene shows them.
#pragma once

#include "classes/common/league/LeagueView.h"
#include "social/LeagueName.h"

inline constexpr ResultMode gameResult{.command = "readGalaxyLeagueResult"};
inline constexpr ComparisonMode gameTeamComparison{.command = "readTeamCompareInfo"};

inline constexpr LeagueMode gameLeague{
    .title = leagueWithGroup,
    .marksMatchesUnderWay = true,
    .movieQuestion = MovieQuestion::League,
    .result = gameResult,
    .comparison = gameTeamComparison,
};
