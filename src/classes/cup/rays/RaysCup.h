// One of the two cups of the series, which its screens pass on to each other.
//
//     call("readRaysSchedule", _cup.args({{"mid", _mid}}), {this, &CupRaysEntry::onSuccessRead});
#pragma once

#include "base/Value.h"

struct TeamProfile;

struct RaysCup {
    enum Type { A = 1, B = 2 };

    QString name() const;
    Value args(Value more = Value::record()) const; // with the `rays_type`

    Type raysType = A;
};

TeamProfile raysChampion(const Value& reply); // its rows show the players' own positions
