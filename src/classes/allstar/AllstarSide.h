// One of the two teams of the all-star match.
#pragma once

#include "base/Value.h"

struct AllstarSide {
    enum Way { Dragon, Tiger };

    Way way = Dragon;
    Value record;

    QString name() const { return way == Dragon ? "オールスタードラゴン" : "オールスタータイガー"; }
    const Value& tid() const { return record["team"]["tid"]; }
};
