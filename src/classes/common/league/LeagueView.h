// What a league board shows, and what differs between the scenes that show one. Each has a row of its own:
//
//     inline constexpr LeagueMode gameLeague{.title = leagueWithGroup, …};
#pragma once

#include "classes/common/comparison/TeamComparison.h"
#include "classes/common/match/MatchViewer.h"
#include "classes/common/result/MatchResultView.h"

struct LeagueMode {
    QString (*title)(qint64 galaxy);
    bool marksMatchesUnderWay; // else every match offers the comparison until it is over
    MovieQuestion movieQuestion;
    ResultMode result;
    ComparisonMode comparison;
};

struct LeagueView {
    LeagueMode mode = {};
    qint64 galaxy = 0; // 0: the user's league, until its table has been read
    int section = 1;   // at which the table stands
    bool lastweek = false;
};
