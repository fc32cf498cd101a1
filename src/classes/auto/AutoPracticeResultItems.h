// The items that a practice for tickets has brought. The fewer they are, the larger they are shown.
#pragma once

#include "base/Value.h"
#include "runtime/Clip.h"

class AutoPracticeResultItems : public Clip {
public:
    void init(const Value& items);

private:
    Part<> _box{this, "box"};
    Part<> _message{this, "message"}; // frame 2: there are no items
};
