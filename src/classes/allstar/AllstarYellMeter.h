// How many users cheer for a side: a column with a bar for every started ten, and the side's beast for every thousand.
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
