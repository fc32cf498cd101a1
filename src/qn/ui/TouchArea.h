// An invisible area that can be touched: it fills the gaps between objects that are dragged as a whole.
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
