// The first player of an account, while the user is making it. Each step fills its share anew before the next reads it.
#pragma once

#include "base/Single.h"
#include "info/NewPlayer.h"

struct StartInfo : NewPlayer, Single<StartInfo> {
    qint64 tid = 0; // the chosen club; 0: none
    QString tname;
    QString embPath;
};
