// The further player whom the user is making. Every creation fills it anew before it is sent.
#pragma once

#include "info/NewPlayer.h"

struct SubPlayerInfo : NewPlayer {
    static SubPlayerInfo& instance()
    {
        static SubPlayerInfo info;
        return info;
    }
};
