// One of several that can be chosen, such as a tab or a tile, shows on frame 2 of its drawing that it is.
//
//     markChosen(*tab, tab == chosen);
#pragma once

#include "runtime/Clip.h"

inline void markChosen(Clip& item, bool isChosen)
{
    item.gotoAndStop(isChosen ? 2 : 1);
}
