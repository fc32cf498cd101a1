// Shows nothing, but is there for the finger: fills the gaps of what is dragged as a whole.
#pragma once

#include "runtime/DisplayObject.h"

class TouchArea : public DisplayObject {
public:
    void cover(const QRectF& area) { _area = area; }
    QRectF bounds() const override { return _area; }

protected:
    void paint(const Canvas&) const override {}

private:
    QRectF _area;
};
