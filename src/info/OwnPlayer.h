// The user's player, as the home has last read it. When the user changes to another of their players, only the id is
// updated at once. The id of the club is SocialInfo::tid.
#pragma once

#include "base/Single.h"
#include "base/Value.h"

struct OwnPlayer : Single<OwnPlayer> {
    qint64 iid = 0;
    QString name;
    QString emblem; // the club's; in lists without ids, it or the club's name tells the player from namesakes
    QString club;
    bool isKeeper = false;
    Value look; // a record from which an Avatar is built
};
