// The picture of a land: art so much larger than the stage that only a part of it is seen at a time. Each part is
// painted when it comes into view, by several threads at once.
//
//     land.show(canvas.view(), [&](const DrawnPicture& piece) { … });
#pragma once

#include "runtime/KeptPicture.h"
#include "runtime/Outline.h"

#include <QRegion>

#include <functional>
#include <list>

class Shapes;

class LandPicture {
public:
    LandPicture(const Shapes& shapes, const QRectF& bounds, double scale);

    double scale() const { return _scale; }
    void show(const QRectF& view, const std::function<void(const DrawnPicture&)>& draw); // the pieces in view

private:
    struct Piece {
        QRect pixels;
        KeptPicture picture;
    };

    void cover(const QRect& area);
    void paintAhead();
    const DrawnPicture& pictureOf(Piece& piece) const;
    DrawnPicture paint(const QRect& pixels) const;

    const double _scale;
    const QRect _pixels; // all of the land
    const std::vector<Outline> _outlines;
    std::list<Piece> _pieces;
    QRegion _covered; // by the pieces
};
