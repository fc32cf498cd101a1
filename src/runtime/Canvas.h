// What display objects paint on: a list of strokes together with the place, scale and opacity that hold for the moment.
// The topmost paints first, so that what an opaque picture covers need not even be drawn.
#pragma once

#include "runtime/Strokes.h"

#include <QRegion>

#include <functional>

class Canvas {
public:
    static constexpr double overhang = 12; // of line ends and corners, which the bounds of art leave out

    Canvas(Strokes& strokes, QSize pixels, const QTransform& matrix);

    // The same surface as seen by a child that stands at `matrix`.
    Canvas inside(const QTransform& matrix, double opacity) const;

    // The same, and pictures are drawn for the scale that holds here in place of the display's.
    Canvas sharp() const;

    // The same, and pictures are drawn no finer for what grows here.
    Canvas soft() const;

    // The same place, for the content or the mask of a layer.
    Canvas apart(Strokes& strokes) const;

    // Lets `paint` draw on less of the surface: nothing appears outside the window.
    void through(const QRectF& window, const std::function<void(const Canvas&)>& paint) const;

    double scale() const;                // device pixels for one unit
    double pictureScale() const;         // at which art and texts are drawn to be shown here
    QRectF view() const;                 // the part of the surface that could be seen here, in units
    bool sees(const QRectF& rect) const; // whether any of it could appear

    // The picture's top left corner at `origin`, `pixelsPerUnit` of its pixels to a unit.
    void draw(const QImage& image, QPointF origin, double pixelsPerUnit = 1) const;
    void draw(Layer layer) const;
    void fill(const QRectF& rect, const QImage& pixel) const;

private:
    void add(const QImage& image, const QTransform& place) const;
    bool isCovered(const QRect& area) const;

    Strokes* _strokes;
    std::shared_ptr<QRegion> _covered = std::make_shared<QRegion>(); // the solid areas of the strokes so far
    QTransform _matrix;
    double _opacity = 1;
    QRect _clip;          // of the device
    double _restingScale; // of what neither swells nor shrinks
    bool _soft = false;
};
