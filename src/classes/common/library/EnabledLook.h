// A button that would do nothing now lies flat: on frame 2 of its drawing, and as usual on frame 1.
//
//     showEnabled(*_buyBtn, total() > 0);
#pragma once

#include "runtime/Clip.h"

inline void showEnabled(Clip& button, bool isEnabled)
{
    button.gotoAndStop(isEnabled ? 1 : 2);
}
