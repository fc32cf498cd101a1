// A league's week as its board shows it, for what must agree with the board.
#pragma once

#include "server/Request.h"

#include <algorithm>

constexpr qint64 leagueA = 2100001;

struct Season {
    int played; // sections
    Value table;
    std::vector<Value>
        players; // who start: each with `team`, its row of the table, `goal`, `assist` and the average `eval`
};

Season seasonOf(const Request& request, qint64 galaxyId);

// The greatest first, each with its place.
template <class Merit>
Value ranked(std::vector<Value> rows, Merit merit)
{
    std::ranges::stable_sort(rows, std::greater(), merit);
    for (size_t i = 0; i < rows.size(); ++i)
        rows[i].set("rank", int(i) + 1);
    return Value::list(std::move(rows));
}
