// Drawing needs an application, but no display.
#pragma once

#include "tests/harness/Workers.h"

inline void startQt()
{
    // Never deleted: when the program ends, Qt has already lost what it needs for that.
    [[maybe_unused]] static const QApplication* const application = startWithoutDisplay().release();
}
