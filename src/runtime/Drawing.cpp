#include "runtime/Drawing.h"

#include "runtime/Canvas.h"
#include "runtime/CutOut.h"
#include "runtime/FreshImage.h"
#include "runtime/LandPicture.h"
#include "runtime/Runtime.h"
#include "runtime/Shapes.h"

#include <QPainter>
#include <QSvgRenderer>

#include <array>
#include <cmath>

namespace {

const QString artId = "art";

QImage pixelOf(const QColor& color)
{
    if (!color.isValid())
        return {};
    QImage pixel(1, 1, color.alpha() == 255 ? QImage::Format_RGB32 : QImage::Format_ARGB32_Premultiplied);
    pixel.fill(color);
    return pixel;
}

// The four offsets that cut a length into its first edge, the middle and its last edge.
std::array<int, 4> cuts(int length, double first, double last)
{
    const int inner = std::min(int(std::lround(first)), length);
    return {0, inner, std::max(inner, length - int(std::lround(last))), length};
}

} // namespace

Art::Art(QByteArray svg, QMargins edges) : _svg(std::move(svg)), _edges(edges) {}

Art::~Art() = default;

void Art::read() const
{
    if (_shapes)
        return;
    QSvgRenderer renderer(_svg);
    _bounds = renderer.boundsOnElement(artId);
    _shapes = std::make_unique<Shapes>([&](QPainter& painter) { renderer.render(&painter, artId, *_bounds); });
    if (_bounds->width() >= stageWidth && _bounds->height() >= stageHeight)
        _veil = pixelOf(_shapes->plainColor());
}

const QRectF& Art::bounds() const
{
    if (!_bounds)
        read();
    return *_bounds;
}

const QImage& Art::veil() const
{
    if (!_bounds)
        read();
    return _veil;
}

const DrawnPicture& Art::picture(double scale, QSizeF size) const
{
    return _pictures[{scale, size.width(), size.height()}].get(
        [&] { return size.isEmpty() ? render(scale) : stretched(scale, size); });
}

// Whether the art is so large that only a part of it is seen at a time.
bool Art::isLand() const
{
    constexpr double stages = 1.5;
    return _edges.isNull() && bounds().width() * bounds().height() > stages * stageWidth * stageHeight;
}

void Art::show(const Canvas& canvas, QSizeF size) const
{
    const auto draw = [&canvas](const DrawnPicture& shown) { canvas.draw(shown.pixels, shown.origin, shown.scale); };
    const double scale = canvas.pictureScale();
    if (!isLand())
        return draw(picture(scale, size));
    if (!_land || _land->scale() != scale)
        _land = std::make_unique<LandPicture>(shapes(), bounds(), scale);
    _shapes.reset();
    _land->show(canvas.view(), draw);
}

const Shapes& Art::shapes() const
{
    read();
    return *_shapes;
}

std::shared_ptr<const Art> Art::recolored(const Colors& colors) const
{
    QByteArray svg = _svg;
    for (const auto& [from, to] : colors)
        svg.replace(from, to);
    return std::make_shared<Art>(svg, _edges);
}

DrawnPicture Art::render(double scale) const
{
    // Whole pixels from the art's own origin, so that its edges stay as sharp as they were drawn.
    const QRectF area(bounds().topLeft() * scale, bounds().size() * scale);
    const QRect inner = area.toAlignedRect();
    const int margin = int(std::ceil(Canvas::overhang * scale));
    const QRect outer = inner.adjusted(-margin, -margin, margin, margin);
    QImage image = painted(shapes().outlines({scale, 0, 0, scale, -1.0 * outer.x(), -1.0 * outer.y()}), outer.size());
    _shapes.reset(); // rarely needed again
    const QRect kept = inner | seenArea(image).translated(outer.topLeft());
    return {cutOut(std::move(image), kept.translated(-outer.topLeft())), QPointF(kept.topLeft()) / scale, scale};
}

// Nine pieces: the corners as they are, the edges stretched along, the middle both ways.
DrawnPicture Art::stretched(double scale, QSizeF size) const
{
    const DrawnPicture& plain = picture(scale);
    const QImage source = plain.pixels;
    QImage image = clearImage((size * scale).toSize());
    const std::array fromX = cuts(source.width(), _edges.left() * scale, _edges.right() * scale);
    const std::array fromY = cuts(source.height(), _edges.top() * scale, _edges.bottom() * scale);
    const std::array toX = cuts(image.width(), _edges.left() * scale, _edges.right() * scale);
    const std::array toY = cuts(image.height(), _edges.top() * scale, _edges.bottom() * scale);
    const auto piece = [](const std::array<int, 4>& x, const std::array<int, 4>& y, size_t column, size_t row) {
        return QRect(QPoint(x[column], y[row]), QPoint(x[column + 1] - 1, y[row + 1] - 1));
    };
    QPainter painter(&image);
    for (size_t row = 0; row < 3; ++row) {
        for (size_t column = 0; column < 3; ++column) {
            const QRect from = piece(fromX, fromY, column, row);
            const QRect to = piece(toX, toY, column, row);
            if (!from.isEmpty() && !to.isEmpty())
                painter.drawImage(to, source, from);
        }
    }
    painter.end(); // otherwise the picture would be copied
    return {image, plain.origin, scale};
}

void Drawing::stretch(QSizeF size)
{
    _size = size;
    changed();
}

QRectF Drawing::bounds() const
{
    return _size.isEmpty() ? _art->bounds() : QRectF(_art->bounds().topLeft(), _size);
}

void Drawing::paint(const Canvas& canvas) const
{
    if (!canvas.sees(bounds()))
        return;
    if (!_art->veil().isNull())
        return canvas.fill(bounds(), _art->veil());
    _art->show(canvas, _size);
}

// Art is touched where it is drawn: a frame does not cover what lies inside it.
DisplayObject* Drawing::hit(QPointF point)
{
    if (!DisplayObject::hit(point))
        return nullptr;
    if (!_art->veil().isNull())
        return qAlpha(_art->veil().pixel(0, 0)) > 0 ? this : nullptr;
    if (_art->isLand())
        return this;
    const DrawnPicture& shown = _art->picture(Runtime::instance().displayScale, _size);
    const QPointF pixel = (point - shown.origin) * shown.scale;
    const QPoint whole(int(pixel.x()), int(pixel.y()));
    return shown.pixels.valid(whole) && qAlpha(shown.pixels.pixel(whole)) > 0 ? this : nullptr;
}
