#include "runtime/PaintingWork.h"

#include "runtime/Drawing.h"

#include <QPaintEngine>
#include <QPainterPath>

namespace {

// Is painted on, and only adds up. Qt brings every other shape to it as a path or a polygon.
class Meter : public QPaintDevice, public QPaintEngine {
public:
    Meter() : QPaintEngine(AllFeatures) {}

    PaintingWork work;

private:
    QPaintEngine* paintEngine() const override { return const_cast<Meter*>(this); }
    int metric(PaintDeviceMetric metric) const override
    {
        return metric == PdmDevicePixelRatioScaled ? int(devicePixelRatioFScale()) : 1;
    }
    Type type() const override { return User; }
    bool begin(QPaintDevice*) override { return true; }
    bool end() override { return true; }
    void updateState(const QPaintEngineState&) override {}
    void drawPixmap(const QRectF&, const QPixmap&, const QRectF&) override {}

    void drawPolygon(const QPointF* points, int count, PolygonDrawMode) override
    {
        QPainterPath path;
        path.addPolygon(QList<QPointF>(points, points + count));
        drawPath(path);
    }

    // A curve is never longer than the line through its control points; a pen goes round each of them.
    void drawPath(const QPainterPath& path) override
    {
        const QTransform& matrix = painter()->worldTransform();
        const QPainterPath placed = matrix.map(path);
        const double nib = painter()->pen().style() == Qt::NoPen ? 0 : painter()->pen().widthF();
        const QSizeF pen = matrix.mapRect(QRectF(0, 0, nib, nib)).size();
        const QSizeF size = placed.controlPointRect().size() + pen;
        work.area += size.width() * size.height();
        for (int i = 1; i < placed.elementCount(); ++i) {
            const bool isJump = placed.elementAt(i).isMoveTo();
            work.length += isJump ? 0 : QLineF(placed.elementAt(i - 1), placed.elementAt(i)).length();
            work.length += 1 + pen.width() + pen.height();
        }
    }
};

} // namespace

PaintingWork paintingWorkOf(const Art& art)
{
    Meter meter;
    QPainter painter(&meter);
    art.paint(painter);
    return meter.work;
}
