// How far a match has come, as the server numbers it.
#pragma once

#include "base/Value.h"

enum class MatchProgress : qint64 {
    NoMatch = -1,
    Preparation = 0,
    Announced = 10, // the starting members
    FirstHalf = 20,
    HalfTime = 30,
    SecondHalf = 40,
    Finished = 50,
};

// Reads a schedule record, such as `galaxy` and `champions`. The server may send a number that has no name here.
inline MatchProgress progressOf(const Value& schedule)
{
    return MatchProgress(schedule["progress"].integer());
}
