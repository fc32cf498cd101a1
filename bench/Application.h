// Drawing needs an application, but no display.
#pragma once

#include "tests/harness/Workers.h"

inline void startQt()
{
    static const auto application = startWithoutDisplay();
}
