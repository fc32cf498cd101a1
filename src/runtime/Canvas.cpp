#include "runtime/Canvas.h"

#include <QCache>

#include <cmath>

namespace {

constexpr double straight = 1e-3;  // a matrix this close to one without turn or scale is drawn pixel by pixel
constexpr double belowHalf = 0.49; // a picture at half its size must not count as less on some of the frames it turns

// Pictures drawn at less than half their size would flicker and fray: they are halved first, and the halves kept.
QImage halved(const QImage& image, int times)
{
    static QCache<std::pair<qint64, int>, QImage> halves(32 * 1024 * 1024);
    const std::pair key(image.cacheKey(), times);
    if (const QImage* known = halves.object(key))
        return *known;
    const QSize size(std::max(1, image.width() >> times), std::max(1, image.height() >> times));
    const QImage made = image.scaled(size, Qt::IgnoreAspectRatio, Qt::SmoothTransformation);
    halves.insert(key, new QImage(made), made.sizeInBytes());
    return made;
}

} // namespace

Canvas::Canvas(QPainter& painter, const QTransform& matrix)
    : Canvas(painter, matrix, 1, QRectF(0, 0, painter.device()->width(), painter.device()->height()))
{
}

Canvas::Canvas(QPainter& painter, const QTransform& matrix, double opacity, const QRectF& area)
    : _painter(painter),
      _matrix(matrix),
      _opacity(opacity),
      _scale(std::sqrt(std::abs(matrix.determinant()))),
      _area(area)
{
}

Canvas Canvas::inside(const QTransform& matrix, double opacity) const
{
    return Canvas(_painter, matrix * _matrix, _opacity * opacity, _area);
}

Canvas Canvas::through(const QRectF& window) const
{
    return Canvas(_painter, _matrix, _opacity, _area & _matrix.mapRect(window));
}

bool Canvas::sees(const QRectF& rect) const
{
    return _matrix.mapRect(rect).intersects(_area);
}

QRect Canvas::deviceArea(const QRectF& rect) const
{
    return (_matrix.mapRect(rect) & _area).toAlignedRect();
}

void Canvas::draw(const QImage& image, QPointF origin, double pixelsPerUnit) const
{
    if (!sees(QRectF(origin, QSizeF(image.size()) / pixelsPerUnit)))
        return;
    _painter.setOpacity(_opacity);

    const bool upright = std::abs(_matrix.m12()) < straight && std::abs(_matrix.m21()) < straight;
    if (upright && std::abs(_matrix.m11() / pixelsPerUnit - 1) < straight
        && std::abs(_matrix.m22() / pixelsPerUnit - 1) < straight) {
        _painter.resetTransform();
        _painter.drawImage(_matrix.map(origin).toPoint(), image);
        return;
    }

    const double zoom = _scale / pixelsPerUnit;
    const int halvings = zoom < belowHalf ? int(std::floor(-std::log2(zoom))) : 0;
    const QImage source = halvings > 0 ? halved(image, halvings) : image;
    QTransform place = _matrix;
    place.translate(origin.x(), origin.y());
    place.scale(image.width() / pixelsPerUnit / source.width(), image.height() / pixelsPerUnit / source.height());
    _painter.setTransform(place);
    _painter.drawImage(0, 0, source);
}

void Canvas::drawLayer(const QImage& layer, QPoint place) const
{
    _painter.resetTransform();
    _painter.setOpacity(_opacity);
    _painter.drawImage(place, layer);
}
