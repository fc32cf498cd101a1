// Writes a server's reply to the trace log, one line for each entry.
#pragma once

#include "base/Value.h"

class ObjectUtil {
public:
    static void toString(const Value& target);
};
