// Whom the user plays, as the home last told it; only the id is new at once when he changes to another of his players.
// His club is SocialInfo::tid.
#pragma once

#include "base/Single.h"
#include "base/Value.h"

struct OwnPlayer : Single<OwnPlayer> {
    qint64 iid = 0;
    QString name;
    QString emblem; // of his club: by it, or by the club's name, lists tell players of one name apart
    QString club;
    bool isKeeper = false;
    Value look; // a record from which an Avatar is built
};
