#include "runtime/Canvas.h"

#include "runtime/Runtime.h"

#include <cmath>

namespace {

constexpr double straight = 1e-3;     // a matrix this close to one without turn or scale is drawn pixel by pixel
constexpr double hardlyLarger = 1.25; // a pressed button swells this much

bool isUpright(const QTransform& matrix)
{
    return std::abs(matrix.m12()) < straight && std::abs(matrix.m21()) < straight;
}

QRect areaOf(const Strokes& strokes)
{
    QRect area;
    for (const Stroke& stroke : strokes)
        area |= stroke.area;
    return area;
}

const QImage& solidPixel()
{
    static const QRgb white = qRgb(255, 255, 255);
    static const QImage image(reinterpret_cast<const uchar*>(&white), 1, 1, QImage::Format_RGB32);
    return image;
}

} // namespace

Canvas::Canvas(Strokes& strokes, QSize pixels, const QTransform& matrix)
    : Canvas(strokes, matrix, 1, QRect({}, pixels), Runtime::instance().displayScale)
{
}

Canvas::Canvas(Strokes& strokes, const QTransform& matrix, double opacity, const QRect& clip, double restingScale)
    : _strokes(strokes),
      _matrix(matrix),
      _opacity(opacity),
      _clip(clip),
      _restingScale(restingScale)
{
}

Canvas Canvas::inside(const QTransform& matrix, double opacity) const
{
    return Canvas(_strokes, matrix * _matrix, _opacity * opacity, _clip, _restingScale);
}

Canvas Canvas::sharp() const
{
    return Canvas(_strokes, _matrix, _opacity, _clip, scale());
}

Canvas Canvas::apart(Strokes& strokes) const
{
    return Canvas(strokes, _matrix, 1, _clip, _restingScale);
}

void Canvas::through(const QRectF& window, const std::function<void(const Canvas&)>& paint) const
{
    const QRectF seen = _matrix.mapRect(window) & _clip;
    const QRect clip(seen.topLeft().toPoint(), seen.bottomRight().toPoint() - QPoint(1, 1));
    if (clip.isEmpty())
        return;
    if (isUpright(_matrix)) {
        paint(Canvas(_strokes, _matrix, _opacity, clip, _restingScale));
        return;
    }
    Layer layer; // a window that is turned is a mask
    apart(layer.mask)
        .add(solidPixel(), QTransform(window.width(), 0, 0, window.height(), window.x(), window.y()) * _matrix);
    paint(Canvas(layer.content, _matrix, 1, clip, _restingScale));
    if (!layer.mask.empty())
        draw(std::move(layer));
}

double Canvas::scale() const
{
    return std::sqrt(std::abs(_matrix.determinant()));
}

// What grows or shrinks for a moment is not drawn anew in every frame.
double Canvas::pictureScale() const
{
    return scale() > _restingScale * hardlyLarger ? 2 * _restingScale : _restingScale;
}

bool Canvas::sees(const QRectF& rect) const
{
    return _matrix.mapRect(rect).intersects(_clip);
}

void Canvas::draw(const QImage& image, QPointF origin, double pixelsPerUnit) const
{
    const QTransform place = QTransform(1 / pixelsPerUnit, 0, 0, 1 / pixelsPerUnit, origin.x(), origin.y()) * _matrix;
    const double facing = place.m11() < 0 ? -1 : 1; // a mirrored picture stays as sharp
    if (isUpright(_matrix) && std::abs(place.m11() - facing) < straight && std::abs(place.m22() - 1) < straight)
        add(image, QTransform(facing, 0, 0, 1, std::round(place.dx()), std::round(place.dy())));
    else if (place.isInvertible())
        add(image, place);
}

void Canvas::draw(Layer layer) const
{
    const QRect area = layer.mask.empty() ? areaOf(layer.content) : areaOf(layer.content) & areaOf(layer.mask);
    if (!area.isEmpty())
        _strokes.push_back({area, _clip, _opacity, {}, {}, std::make_unique<Layer>(std::move(layer))});
}

void Canvas::add(const QImage& image, const QTransform& place) const
{
    const double fringe = place.isRotating() ? 1 : 0; // slanted edges are not rounded so exactly
    const QRectF reach = place.mapRect(QRectF(image.rect())).adjusted(-fringe, -fringe, fringe, fringe);
    if (const QRect area = (reach & _clip).toAlignedRect() & _clip; !area.isEmpty())
        _strokes.push_back({area, _clip, _opacity, image, place});
}
