#include "runtime/Shapes.h"

#include <QPaintEngine>
#include <QPainter>

#include <algorithm>
#include <cmath>

namespace {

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
        _shapes.push_back({path, brush, pen(), painter()->transform(), painter()->opacity()});
    }

    // Newer versions of Qt draw a shape without a stroke with a pen that has no brush, older ones without a pen.
    QPen pen() const
    {
        const QPen pen = painter()->pen();
        return pen.brush().style() == Qt::NoBrush ? QPen(Qt::NoPen) : pen;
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

// A brush that looks the same, but in pixels and independent of the shape that it fills.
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

// No line is thinner than a pixel: it would fade.
QPainterPath lineOf(const Shape& shape, double pixel)
{
    QPen pen = shape.pen;
    pen.setWidthF(std::max(pen.widthF(), pixel));
    return QPainterPathStroker(pen).createStroke(shape.path);
}

} // namespace

Shapes::Shapes(const std::function<void(QPainter&)>& draw)
{
    RecordingDevice device(_shapes);
    QPainter painter(&device);
    draw(painter);
}

std::vector<Outline> Shapes::outlines(const QTransform& toPixels) const
{
    std::vector<Outline> outlines;
    for (const Shape& shape : _shapes) {
        const QTransform place = shape.place * toPixels;
        if (!place.isInvertible())
            continue;
        const QRectF bounds = shape.path.controlPointRect();
        const auto add = [&](const QPainterPath& path, const QBrush& brush) {
            outlines.emplace_back(place.map(path), Paint(pinned(brush, bounds, place), shape.opacity));
        };
        if (shape.brush.style() != Qt::NoBrush)
            add(shape.path, shape.brush);
        if (shape.pen.style() != Qt::NoPen)
            add(lineOf(shape, 1 / std::sqrt(std::abs(place.determinant()))), shape.pen.brush());
    }
    return outlines;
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
