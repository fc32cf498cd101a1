// What a league board shows, and what differs between the scenes that have one. Each scene defines its own mode:
//
//     inline constexpr LeagueMode gameLeague{.title = leagueWithGroup, …};
#pragma once

#include "classes/common/comparison/TeamComparison.h"
#include "classes/common/match/MatchViewer.h"
#include "classes/common/result/MatchResultView.h"

struct LeagueMode {
    QString (*title)(qint64 galaxy);
    bool marksMatchesUnderWay; // otherwise every match offers the comparison until it is over
    MovieQuestion movieQuestion;
    ResultMode result;
    ComparisonMode comparison;
};

struct LeagueView {
    LeagueMode mode = {};
    qint64 galaxy = 0; // 0: the user's league, until its table has been read
    int section = 1;   // the table's current section
    bool lastweek = false;
};
