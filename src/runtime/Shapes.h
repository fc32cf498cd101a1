// Vector art as a list of shapes: read once, and painted in any part, by several threads at the same time.
//
//     const Shapes shapes([&](QPainter& painter) { renderer.render(&painter); });
//     shapes.paint(painter);
#pragma once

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
    explicit Shapes(const std::function<void(QPainter&)>& draw); // what it draws, but for pictures

    const std::vector<Shape>& all() const { return _shapes; }
    void paint(QPainter& painter) const; // through its matrix; what its device or its clip leaves out costs nothing

    QColor plainColor() const; // of what is just one upright rectangle of one colour; not valid otherwise

private:
    std::vector<Shape> _shapes;
};
