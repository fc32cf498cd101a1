// Marks the chosen one of several items, such as tabs or tiles: it shows frame 2 of its drawing, the others frame 1.
//
//     markChosen(*tab, tab == chosen);
#pragma once

#include "runtime/Clip.h"

inline void markChosen(Clip& item, bool isChosen)
{
    item.gotoAndStop(isChosen ? 2 : 1);
}
