// Vector art as a list of shapes: it is read once, and several threads can paint parts of it at the same time.
//
//     const Shapes shapes([&](QPainter& painter) { renderer.render(&painter); });
//     QImage image = painted(shapes.outlines(toPixels), size);
#pragma once

#include "runtime/Outline.h"

#include <QPainterPath>
#include <QPen>
#include <QTransform>

#include <functional>
#include <vector>

struct Shape {
    QPainterPath path;
    QBrush brush;
    QPen pen;
    QTransform place;
    double opacity = 1;
};

class Shapes {
public:
    explicit Shapes(const std::function<void(QPainter&)>& draw); // records what `draw` paints, except pictures

    const std::vector<Shape>& all() const { return _shapes; }
    std::vector<Outline> outlines(const QTransform& toPixels) const;

    QColor plainColor() const; // the colour of art that is one upright rectangle; otherwise not valid

private:
    std::vector<Shape> _shapes;
};
