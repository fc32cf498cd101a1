#include "runtime/LandPicture.h"

#include "runtime/CutOut.h"
#include "runtime/Shapes.h"

namespace {

constexpr int step = 128; // pixels: a view that moves on gets a new piece every few frames

int roundedDown(double pixel)
{
    return int(std::floor(pixel / step)) * step;
}

} // namespace

LandPicture::LandPicture(const Shapes& shapes, const QRectF& bounds, double scale)
    : _scale(scale),
      _pixels(QRectF(bounds.topLeft() * scale, bounds.size() * scale).toAlignedRect()),
      _outlines(shapes.outlines(QTransform::fromScale(scale, scale)))
{
}

void LandPicture::show(const QRectF& view, const std::function<void(const DrawnPicture&)>& draw)
{
    const QRectF pixels = QRectF(view.topLeft() * _scale, view.size() * _scale) & QRectF(_pixels);
    const QPoint corner(roundedDown(pixels.left()), roundedDown(pixels.top()));
    const QPoint last(roundedDown(pixels.right()) + step - 1, roundedDown(pixels.bottom()) + step - 1);
    const QRect seen = QRect(corner, last) & _pixels;
    if ((QRegion(seen) - _covered).isEmpty())
        paintAhead();
    else
        cover(seen);
    for (Piece& piece : _pieces) {
        if (piece.pixels.intersects(seen))
            draw(pictureOf(piece));
    }
}

void LandPicture::cover(const QRect& area)
{
    for (const QRect& missing : QRegion(area) - _covered)
        _pieces.emplace_back().pixels = missing;
    _covered += area;
}

// Paints one strip with each drawing, so that a view that moves finds most of its way painted.
void LandPicture::paintAhead()
{
    const QRegion rest = QRegion(_pixels) - _covered;
    if (rest.isEmpty())
        return;
    const QRect next = *rest.begin();
    cover(QRect(next.topLeft(), QSize(next.width(), std::min(next.height(), step))));
    pictureOf(_pieces.back());
}

const DrawnPicture& LandPicture::pictureOf(Piece& piece) const
{
    return piece.picture.get([&] { return paint(piece.pixels); });
}

DrawnPicture LandPicture::paint(const QRect& pixels) const
{
    QImage image = painted(_outlines, pixels.size(), pixels.topLeft());
    const QRect whole = image.rect();
    constexpr QPointF hair(1e-6, 1e-6); // rounds all pieces the same way if they lie exactly between two pixels
    return {cutOut(std::move(image), whole), (QPointF(pixels.topLeft()) + hair) / _scale, _scale};
}
