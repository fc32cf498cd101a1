// The first player of an account, while the user is making it. Each step fills its share anew before the next reads it.
#pragma once

#include "info/NewPlayer.h"

struct StartInfo : NewPlayer {
    static StartInfo& instance()
    {
        static StartInfo info;
        return info;
    }

    qint64 tid = 0; // the chosen club; 0: none
    QString tname;
    QString embPath;
};
