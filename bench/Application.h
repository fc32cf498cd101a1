// Drawing needs an application, but no display.
#pragma once

#include "tests/harness/Workers.h"

inline void startQt()
{
    // Never deleted: at the end of the program, Qt has already destroyed what the destructor needs.
    [[maybe_unused]] static const QApplication* const application = startWithoutDisplay().release();
}
