#include "runtime/PaintingWork.h"

#include "runtime/Drawing.h"
#include "runtime/Shapes.h"

#include <algorithm>

// The pen's width, or the length of the points that it may draw at sharp corners: they can be much longer.
static double nibOf(const QPen& pen)
{
    if (pen.style() == Qt::NoPen)
        return 0;
    const bool isPointed = pen.joinStyle() == Qt::SvgMiterJoin || pen.joinStyle() == Qt::MiterJoin;
    return pen.widthF() * (isPointed ? std::max(1.0, pen.miterLimit() / 2) : 1);
}

// A pixel of a gradient takes longer than one of a flat colour.
static double weightOf(const QBrush& brush)
{
    if (brush.style() == Qt::RadialGradientPattern)
        return 5;
    return brush.style() == Qt::LinearGradientPattern ? 3 : 1;
}

// A curve is never longer than the line through its control points; a pen goes round each of them.
PaintingWork paintingWorkOf(const Art& art)
{
    PaintingWork work;
    for (const Shape& shape : art.shapes().all()) {
        const QPainterPath placed = shape.place.map(shape.path);
        const double nib = nibOf(shape.pen);
        const QSizeF pen = shape.place.mapRect(QRectF(0, 0, nib, nib)).size();
        const QSizeF size = placed.controlPointRect().size() + pen;
        work.area += size.width() * size.height() * weightOf(shape.brush);
        for (int i = 1; i < placed.elementCount(); ++i) {
            const bool isJump = placed.elementAt(i).isMoveTo();
            work.length += isJump ? 0 : QLineF(placed.elementAt(i - 1), placed.elementAt(i)).length();
            work.length += 1 + pen.width() + pen.height();
        }
    }
    return work;
}
