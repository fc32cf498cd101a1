#include "runtime/PaintingWork.h"

#include "runtime/Drawing.h"
#include "runtime/Shapes.h"

// A curve is never longer than the line through its control points; a pen goes round each of them.
PaintingWork paintingWorkOf(const Art& art)
{
    PaintingWork work;
    for (const Shape& shape : art.shapes().all()) {
        const QPainterPath placed = shape.place.map(shape.path);
        const double nib = shape.pen.style() == Qt::NoPen ? 0 : shape.pen.widthF();
        const QSizeF pen = shape.place.mapRect(QRectF(0, 0, nib, nib)).size();
        const QSizeF size = placed.controlPointRect().size() + pen;
        work.area += size.width() * size.height();
        for (int i = 1; i < placed.elementCount(); ++i) {
            const bool isJump = placed.elementAt(i).isMoveTo();
            work.length += isJump ? 0 : QLineF(placed.elementAt(i - 1), placed.elementAt(i)).length();
            work.length += 1 + pen.width() + pen.height();
        }
    }
    return work;
}
