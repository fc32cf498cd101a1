// Makes a button look flat while it would do nothing: on frame 2 of its drawing instead of frame 1.
//
//     showEnabled(*_buyBtn, total() > 0);
#pragma once

#include "runtime/Clip.h"

inline void showEnabled(Clip& button, bool isEnabled)
{
    button.gotoAndStop(isEnabled ? 1 : 2);
}
