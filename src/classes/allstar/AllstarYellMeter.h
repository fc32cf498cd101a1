// Shows how many users cheer for a side: one of its animals for each thousand, and a bar for each ten of the rest,
// rounded up.
#pragma once

#include "classes/allstar/AllstarSide.h"
#include "runtime/Clip.h"
#include "runtime/TextField.h"

class AllstarYellMeter : public Clip {
public:
    void init(qint64 count, AllstarSide::Way way);

private:
    void stack(const QString& name, qint64 count, QPointF first, double step);

    Part<TextField> _countTxt{this, "countTxt"};
    Part<> _box{this, "box"};
};
