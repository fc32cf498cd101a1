#include "runtime/Canvas.h"

#include "runtime/Runtime.h"
#include "runtime/SolidArea.h"

#include <cmath>

namespace {

constexpr double straight = 1e-3;      // a matrix this close to one without turn or scale is drawn pixel by pixel
constexpr double hardlyLarger = 1.25;  // more than a pressed button swells
constexpr int mostCoveredPieces = 500; // each further one takes longer to add, and to look through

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

// The device pixels that a solid area covers fully. Stretching a picture blends the rim of this area with the
// transparent pixels around it, so the rim is left out.
QRect solidPixels(QRect solid, const QImage& image, const QTransform& place)
{
    constexpr int mixed = 8; // the rim's width in pixels of the picture: enough even if it is drawn much smaller
    constexpr double hair = 1e-6;
    const int rim = place.isScaling() && image.hasAlphaChannel() ? mixed : 0;
    solid.adjust(rim, rim, -rim, -rim);
    if (solid.isEmpty())
        return {};
    const QRectF area = place.mapRect(QRectF(solid)).adjusted(-hair, -hair, hair, hair);
    const QRect whole(
        QPoint(qCeil(area.left()), qCeil(area.top())), QPoint(qFloor(area.right()) - 1, qFloor(area.bottom()) - 1));
    return whole.isEmpty() ? QRect() : whole;
}

const QImage& solidPixel()
{
    static const QRgb white = qRgb(255, 255, 255);
    static const QImage image(reinterpret_cast<const uchar*>(&white), 1, 1, QImage::Format_RGB32);
    return image;
}

} // namespace

Canvas::Canvas(Strokes& strokes, QSize pixels, const QTransform& matrix)
    : _strokes(&strokes),
      _matrix(matrix),
      _clip({}, pixels),
      _restingScale(Runtime::instance().displayScale)
{
}

Canvas Canvas::inside(const QTransform& matrix, double opacity) const
{
    Canvas inner = *this;
    inner._matrix = matrix * _matrix;
    inner._opacity *= opacity;
    return inner;
}

Canvas Canvas::sharp() const
{
    Canvas same = *this;
    same._restingScale = scale();
    return same;
}

Canvas Canvas::soft() const
{
    Canvas same = *this;
    same._soft = true;
    return same;
}

Canvas Canvas::apart(Strokes& strokes) const
{
    Canvas other = *this;
    other._strokes = &strokes;
    other._covered = std::make_shared<QRegion>(*_covered);
    other._opacity = 1;
    return other;
}

void Canvas::through(const QRectF& window, const std::function<void(const Canvas&)>& paint) const
{
    const QRectF seen = _matrix.mapRect(window) & _clip;
    Canvas inner = *this;
    inner._clip = QRect(seen.topLeft().toPoint(), seen.bottomRight().toPoint() - QPoint(1, 1));
    if (inner._clip.isEmpty())
        return;
    if (isUpright(_matrix))
        return paint(inner);
    Layer layer; // a rotated window is drawn as a mask
    apart(layer.mask).fill(window, solidPixel());
    paint(inner.apart(layer.content));
    if (!layer.mask.empty())
        draw(std::move(layer));
}

double Canvas::scale() const
{
    return std::sqrt(std::abs(_matrix.determinant()));
}

// An object that grows or shrinks for a moment is not redrawn in every frame.
double Canvas::pictureScale() const
{
    return !_soft && scale() > _restingScale * hardlyLarger ? 2 * _restingScale : _restingScale;
}

QRectF Canvas::view() const
{
    return _matrix.inverted().mapRect(QRectF(_clip));
}

bool Canvas::sees(const QRectF& rect) const
{
    const QRectF reach = _matrix.mapRect(rect.adjusted(-overhang, -overhang, overhang, overhang));
    return _matrix.mapRect(rect).intersects(_clip) && !isCovered((reach & _clip).toAlignedRect());
}

void Canvas::draw(const QImage& image, QPointF origin, double pixelsPerUnit) const
{
    const QTransform place = QTransform(1 / pixelsPerUnit, 0, 0, 1 / pixelsPerUnit, origin.x(), origin.y()) * _matrix;
    const double facing = place.m11() < 0 ? -1 : 1; // a mirrored picture stays as sharp
    if (isUpright(_matrix) && std::abs(place.m11() - facing) < straight && std::abs(place.m22() - 1) < straight)
        add(image, QTransform(facing, 0, 0, 1, std::round(place.dx()), std::round(place.dy())));
    else
        add(image, place);
}

void Canvas::draw(Layer layer) const
{
    const QRect area = layer.mask.empty() ? areaOf(layer.content) : areaOf(layer.content) & areaOf(layer.mask);
    if (!area.isEmpty())
        _strokes->push_back({area, _clip, _opacity, {}, {}, {}, std::make_unique<Layer>(std::move(layer))});
}

void Canvas::fill(const QRectF& rect, const QImage& pixel) const
{
    add(pixel, QTransform(rect.width(), 0, 0, rect.height(), rect.x(), rect.y()) * _matrix);
}

void Canvas::add(const QImage& image, const QTransform& place) const
{
    if (!place.isInvertible())
        return;
    const double fringe = place.isRotating() ? 1 : 0; // slanted edges are rounded less exactly
    const QRectF reach = place.mapRect(QRectF(image.rect())).adjusted(-fringe, -fringe, fringe, fringe);
    const QRect area = (reach & _clip).toAlignedRect() & _clip;
    if (area.isEmpty() || isCovered(area))
        return;
    const SolidArea solid = _opacity < 1 || place.isRotating() ? SolidArea() : solidArea(image);
    const SolidArea seen{
        solidPixels(solid.highest, image, place) & _clip, solidPixels(solid.widest, image, place) & _clip};
    _strokes->push_back({area, _clip, _opacity, image, place, seen});
    if (seen.highest.isEmpty() || _covered->rectCount() >= mostCoveredPieces)
        return;
    *_covered += seen.highest;
    *_covered += seen.widest;
}

bool Canvas::isCovered(const QRect& area) const
{
    return _covered->contains(area.topLeft()) && _covered->contains(area.bottomRight())
        && (QRegion(area) - *_covered).isEmpty();
}
