// How well a player has done in a match: one row of an eleven on a `MatchSheet`.
//
//     side.ratings.push_back({.played = true, .name = "葉山 蓮", .position = 0, .value = "7.5"});
#pragma once

#include <QString>

struct MatchRating {
    bool played = false; // false: the row stays empty
    QString name;
    int position = 0;
    QString value;
};
