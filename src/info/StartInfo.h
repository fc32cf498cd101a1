// The first player of an account, while the user creates it. Each step overwrites its fields before the next step reads
// them.
#pragma once

#include "base/Single.h"
#include "info/NewPlayer.h"

struct StartInfo : NewPlayer, Single<StartInfo> {
    qint64 tid = 0; // the chosen club; 0: none
    QString tname;
    QString embPath;
};
