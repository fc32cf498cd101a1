// What a scoreboard and the secretary beside it tell of the club's match, in any competition.
//
//     _secretary->onSpeak(commentOn(progress, {.announcement = "スタメンが監督から発表されたね。", .resultsPage =
//     "大会状況"}));
#pragma once

#include "base/MatchProgress.h"

struct MatchTalk {
    const char* announcement; // of the starting members
    const char* resultsPage;  // where the result is found later
};

QString commentOn(MatchProgress progress, const MatchTalk& talk); // empty where there is nothing to say
QString unseenGoalsAt(MatchProgress progress);                    // of a side, until the user has watched the match
