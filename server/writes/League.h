// A league's season as its board shows it, for replies that must agree with the board.
#pragma once

#include "server/Request.h"

#include <algorithm>

constexpr qint64 leagueA = 2100001;

struct Season {
    int played; // sections
    Value table;
    // The starting players, each with `team` (its row of the table), `goal`, `assist` and the average `eval`.
    std::vector<Value> players;
};

Season seasonOf(const Request& request, qint64 galaxyId);

// Sorts the rows by merit, the greatest first, and sets the `rank` of each.
template <class Merit>
Value ranked(std::vector<Value> rows, Merit merit)
{
    std::ranges::stable_sort(rows, std::greater(), merit);
    for (size_t i = 0; i < rows.size(); ++i)
        rows[i].set("rank", int(i) + 1);
    return Value::list(std::move(rows));
}
