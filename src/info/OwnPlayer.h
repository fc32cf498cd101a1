// The user's player, as the home has last read it. When the user changes to another of their players, only the id is
// updated at once. The id of the club is SocialInfo::tid.
#pragma once

#include "base/Single.h"
#include "base/Value.h"

struct OwnPlayer : Single<OwnPlayer> {
    qint64 iid = 0;
    QString name;
    QString emblem; // the club's; lists without ids compare it, or the club's name, to tell namesakes apart
    QString club;
    bool isKeeper = false;
    Value look; // a record from which an Avatar is built
};
