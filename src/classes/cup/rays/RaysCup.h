// One of the two cups of the series, as its screens hand it on.
//
//     _cup.send({this, &CupRaysEntry::onSuccessRead}, "DOZID.readRaysSchedule", {{"mid", _mid}});
#pragma once

#include "base/Handler.h"
#include "base/Value.h"

struct TeamProfile;

struct RaysCup {
    enum Type { A = 1, B = 2 };

    QString name() const;
    Value args(Value more = Value::record()) const; // with the `rays_type`
    void send(Handler<const Value&> onSuccess, const char* command, Value more = Value::record()) const;

    Type raysType = A;
};

TeamProfile raysChampion(const Value& reply); // its rows show the players' own positions
