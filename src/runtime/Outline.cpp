#include "runtime/Outline.h"

#include "runtime/Bands.h"
#include "runtime/FreshImage.h"

#include <algorithm>
#include <cmath>

namespace {

constexpr double tolerance = 0.1;       // pixels between a curve and the lines that stand for it
constexpr double largestBend = 1e5;     // nothing that is shown comes near it
constexpr int pixelsAtOnce = 64 * 1024; // they stay in the processor's cache while all outlines are painted

double bendOf(QPointF from, QPointF middle, QPointF to)
{
    return (from - 2 * middle + to).manhattanLength();
}

} // namespace

Outline::Outline(const QPainterPath& path, Paint paint)
    : _area(path.controlPointRect().toAlignedRect()),
      _rule(path.fillRule()),
      _paint(std::move(paint))
{
    QPointF start;
    QPointF last;
    for (int i = 0; i < path.elementCount(); ++i) {
        const QPainterPath::Element element = path.elementAt(i);
        if (element.isMoveTo()) {
            addLine(last, start);
            start = element;
        } else if (element.isLineTo()) {
            addLine(last, element);
        } else {
            addCurve(last, element, path.elementAt(i + 1), path.elementAt(i + 2));
            i += 2;
        }
        last = path.elementAt(i);
    }
    addLine(last, start);
}

void Outline::addLine(QPointF from, QPointF to)
{
    if (float(from.y()) == float(to.y()))
        return;
    const float winding = from.y() < to.y() ? 1 : -1;
    if (winding < 0)
        std::swap(from, to);
    const double slope = (to.x() - from.x()) / (to.y() - from.y());
    _lines.push_back({float(from.y()), float(to.y()), float(from.x()), float(slope), winding});
}

void Outline::addCurve(QPointF from, QPointF a, QPointF b, QPointF to)
{
    const double bend = std::min(largestBend, std::max(bendOf(from, a, b), bendOf(a, b, to)));
    const int steps = 1 + int(std::sqrt(0.75 * bend / tolerance));
    QPointF last = from;
    for (int i = 1; i <= steps; ++i) {
        const double t = double(i) / steps;
        const double s = 1 - t;
        const QPointF next = s * s * s * from + 3 * s * s * t * a + 3 * s * t * t * b + t * t * t * to;
        addLine(last, next);
        last = next;
    }
}

void Outline::paint(QImage& image, QPoint corner) const
{
    const QRect area = _area & image.rect().translated(corner);
    if (area.isEmpty())
        return;
    thread_local Coverage coverage;
    coverage.begin(area);
    coverage.add(_lines);
    coverage.tell(
        _rule, [&, bits = image.bits(), bytesPerRow = image.bytesPerLine()](QPoint place, int count, uint8_t share) {
            const QPoint inside = place - corner;
            _paint.fill(reinterpret_cast<QRgb*>(bits + inside.y() * bytesPerRow) + inside.x(), place, count, share);
        });
}

QImage painted(const std::vector<Outline>& outlines, QSize size, QPoint corner)
{
    QImage image = freshImage(size);
    if (image.isNull())
        return image;
    paintInBands(image, image.rect(), [&](QImage& band, QPoint place) {
        const int rowsAtOnce = std::max(1, pixelsAtOnce / band.width());
        for (int top = 0; top < band.height(); top += rowsAtOnce) {
            const int height = std::min(rowsAtOnce, band.height() - top);
            QImage rows(band.scanLine(top), band.width(), height, band.bytesPerLine(), band.format());
            rows.fill(Qt::transparent);
            for (const Outline& outline : outlines)
                outline.paint(rows, corner + place + QPoint(0, top));
        }
    });
    return image;
}
