// An ability's three element slots: a row with the value and the maximum for each element, a cover for each empty one.
#pragma once

#include "base/Value.h"
#include "runtime/Clip.h"

class ElementRows : public Clip {
public:
    const Parts<Clip> rows{this, "list"};

    void show(const Value& ability);

private:
    const Parts<Clip> _masks{this, "mask"};
};
