// What display objects paint on: a painter together with the place, scale and opacity that hold for the moment.
#pragma once

#include <QImage>
#include <QPainter>

class Canvas {
public:
    Canvas(QPainter& painter, const QTransform& matrix);

    // The same surface as seen by a child that stands at `matrix`.
    Canvas inside(const QTransform& matrix, double opacity) const;

    // Less of the surface: what lies outside the window is not worth drawing.
    Canvas through(const QRectF& window) const;

    double scale() const { return _scale; }     // device pixels for one unit
    bool sees(const QRectF& rect) const;        // whether any of it could appear
    QRect deviceArea(const QRectF& rect) const; // the pixels of it that could appear
    const QTransform& matrix() const { return _matrix; }

    // The picture's top left corner at `origin`, `pixelsPerUnit` of its pixels to a unit.
    void draw(const QImage& image, QPointF origin, double pixelsPerUnit = 1) const;

    // A picture painted for this very surface, at its place there.
    void drawLayer(const QImage& layer, QPoint place) const;

    QPainter& painter() const { return _painter; }

private:
    Canvas(QPainter& painter, const QTransform& matrix, double opacity, const QRectF& area);

    QPainter& _painter;
    QTransform _matrix;
    double _opacity;
    double _scale;
    QRectF _area; // of the device
};
