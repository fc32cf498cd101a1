// The state that the screens of the league share, from the scene's entry to its removal.
#pragma once

#include "base/Single.h"

#include <QtGlobal>

struct LeagueInformation : Single<LeagueInformation> {
    qint64 mytid = 0; // the user's club
    qint64 preid = 0; // its league of last week; 0: it had none
};
