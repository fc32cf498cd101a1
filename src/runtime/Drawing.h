// Vector art of a scene module, and the display object that shows it. Art is read when it is first needed and drawn
// into a picture at the size at which it appears. All objects that show the same art share that picture.
#pragma once

#include "runtime/DisplayObject.h"
#include "runtime/KeptPicture.h"

#include <QByteArray>
#include <QMargins>

#include <map>
#include <memory>
#include <optional>
#include <vector>

class LandPicture;
class Shapes;

class Art {
public:
    // `svg` is a whole document, of which the element "art" is drawn. When the art is stretched, its edges stay as they
    // are: the margins say how wide they are.
    explicit Art(QByteArray svg, QMargins edges = {});
    ~Art();

    const QRectF& bounds() const;

    // One pixel if the art is a single colour over the whole stage, which needs no picture; otherwise a null image.
    const QImage& veil() const;

    // The art at `scale` pixels to a unit, stretched to `size` unless that is empty.
    const DrawnPicture& picture(double scale, QSizeF size = {}) const;

    // Paints the art on the canvas. Of a land, which is much larger than the stage, only the visible part is drawn.
    // Touches hit a land everywhere.
    void show(const Canvas& canvas, QSizeF size) const;
    bool isLand() const;

    const Shapes& shapes() const; // in the art's own units

    // The same art, with the second colour of each pair wherever the first is written.
    using Colors = std::vector<std::pair<QByteArray, QByteArray>>;
    std::shared_ptr<const Art> recolored(const Colors& colors) const;

private:
    struct Look {
        double scale, width, height;
        friend auto operator<=>(const Look&, const Look&) = default;
    };

    void read() const;
    DrawnPicture render(double scale) const;
    DrawnPicture stretched(double scale, QSizeF size) const;

    const QByteArray _svg;
    const QMargins _edges;
    mutable std::unique_ptr<const Shapes> _shapes;
    mutable std::optional<QRectF> _bounds;
    mutable QImage _veil;
    mutable std::map<Look, KeptPicture> _pictures;
    mutable std::unique_ptr<LandPicture> _land; // used instead of the pictures
};

class Drawing : public DisplayObject {
public:
    explicit Drawing(std::shared_ptr<const Art> art) : _art(std::move(art)) {}

    void stretch(QSizeF size);

    QRectF bounds() const override;
    DisplayObject* hit(QPointF point) override;

protected:
    void paint(const Canvas& canvas) const override;

private:
    std::shared_ptr<const Art> _art;
    QSizeF _size; // empty: the art's own
};
