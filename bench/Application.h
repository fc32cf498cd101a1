// Drawing needs an application, but no display.
#pragma once

#include "tests/harness/Workers.h"

inline void startQt()
{
    // For good: at the program's end it would outlive what Qt needs to end it.
    [[maybe_unused]] static const QApplication* const application = startWithoutDisplay().release();
}
