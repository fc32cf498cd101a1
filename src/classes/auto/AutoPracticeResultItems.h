// The items that a practice for tickets has brought, as many as there are places.
#pragma once

#include "base/Value.h"
#include "runtime/Clip.h"

class AutoPracticeResultItems : public Clip {
public:
    void init(const Value& items);
};
