#include "runtime/Shapes.h"

#include "runtime/TiledFill.h"

#include <QPaintEngine>
#include <QPainter>

#include <algorithm>
#include <cmath>

namespace {

constexpr double worthTiles = 400; // pixels of width and height together

// Qt hands it every shape as a path or as a polygon.
class Recorder : public QPaintEngine {
public:
    explicit Recorder(std::vector<Shape>& shapes) : QPaintEngine(AllFeatures), _shapes(shapes) {}

    bool begin(QPaintDevice*) override { return true; }
    bool end() override { return true; }
    Type type() const override { return User; }
    void updateState(const QPaintEngineState&) override {}
    void drawPixmap(const QRectF&, const QPixmap&, const QRectF&) override {}
    void drawPath(const QPainterPath& path) override { add(path, painter()->brush()); }

    using QPaintEngine::drawPolygon;
    void drawPolygon(const QPointF* points, int count, PolygonDrawMode mode) override
    {
        QPainterPath path;
        path.setFillRule(mode == OddEvenMode ? Qt::OddEvenFill : Qt::WindingFill);
        path.addPolygon(QList(points, points + count));
        if (mode != PolylineMode)
            path.closeSubpath();
        add(path, mode == PolylineMode ? QBrush() : painter()->brush());
    }

private:
    void add(const QPainterPath& path, const QBrush& brush)
    {
        _shapes.push_back({path, brush, painter()->pen(), painter()->transform(), painter()->opacity()});
    }

    std::vector<Shape>& _shapes;
};

class RecordingDevice : public QImage {
public:
    explicit RecordingDevice(std::vector<Shape>& shapes) : QImage(1, 1, Format_RGB32), _recorder(shapes) {}

    QPaintEngine* paintEngine() const override { return &_recorder; }

private:
    mutable Recorder _recorder;
};

// Qt works things out in a path when they are first asked for, even in one that is shared.
QPainterPath ownCopy(const QPainterPath& path)
{
    QPainterPath copy;
    copy.setFillRule(path.fillRule());
    copy.addPath(path);
    return copy;
}

// The same look, for any part of the shape and in pixels.
QBrush pinned(const QBrush& brush, const QRectF& bounds, const QTransform& toPixels)
{
    if (!brush.gradient())
        return brush;
    QGradient gradient = *brush.gradient();
    QTransform place = brush.transform();
    if (gradient.coordinateMode() == QGradient::ObjectMode)
        place *= QTransform(bounds.width(), 0, 0, bounds.height(), bounds.x(), bounds.y());
    gradient.setCoordinateMode(QGradient::LogicalMode);
    QBrush inPixels(gradient);
    inPixels.setTransform(place * toPixels);
    return inPixels;
}

// Dashes and hairlines are Qt's own matter.
bool isPlain(const QPen& pen, const QTransform& toPixels)
{
    return pen.style() == Qt::SolidLine && pen.widthF() * std::sqrt(std::abs(toPixels.determinant())) > 1;
}

void paintShape(QPainter& painter, const Shape& shape, const QTransform& toPixels, const QRect& area)
{
    const QPainterPath path = ownCopy(shape.path);
    const QRectF bounds = path.controlPointRect();
    const double corners = shape.pen.widthF() * std::max(1.0, shape.pen.miterLimit());
    const QRectF reach = toPixels.mapRect(bounds.adjusted(-corners, -corners, corners, corners));
    if (!reach.intersects(area))
        return;
    painter.setOpacity(shape.opacity);

    const bool hasLine = shape.pen.style() != Qt::NoPen;
    if (reach.width() + reach.height() < worthTiles || (hasLine && !isPlain(shape.pen, toPixels))) {
        painter.setTransform(toPixels);
        painter.setBrush(shape.brush);
        painter.setPen(shape.pen);
        painter.drawPath(path);
        return;
    }
    painter.resetTransform();
    if (shape.brush.style() != Qt::NoBrush)
        fillInTiles(painter, toPixels.map(path), pinned(shape.brush, bounds, toPixels), area);
    if (hasLine) {
        const QPainterPath line = QPainterPathStroker(shape.pen).createStroke(path);
        fillInTiles(painter, toPixels.map(line), pinned(shape.pen.brush(), bounds, toPixels), area);
    }
}

} // namespace

Shapes::Shapes(const std::function<void(QPainter&)>& draw)
{
    RecordingDevice device(_shapes);
    QPainter painter(&device);
    draw(painter);
}

void Shapes::paint(QPainter& painter) const
{
    const QTransform toPixels = painter.transform();
    painter.save();
    painter.resetTransform();
    const QRect area = painter.hasClipping() ? painter.clipBoundingRect().toAlignedRect() : painter.viewport();
    for (const Shape& shape : _shapes) {
        const QTransform place = shape.place; // a matrix, too, works out its kind when it is first used
        paintShape(painter, shape, place * toPixels, area);
    }
    painter.restore();
}

QColor Shapes::plainColor() const
{
    if (_shapes.size() != 1)
        return {};
    const Shape& shape = _shapes.front();
    QPainterPath rectangle;
    rectangle.setFillRule(shape.path.fillRule());
    rectangle.addRect(shape.path.boundingRect());
    if (shape.path != rectangle || shape.place.isRotating() || shape.pen.style() != Qt::NoPen
        || shape.brush.style() != Qt::SolidPattern)
        return {};
    QColor color = shape.brush.color();
    color.setAlphaF(float(color.alphaF() * shape.opacity));
    return color;
}
