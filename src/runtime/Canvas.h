// The surface that display objects paint on: a list of strokes, with the place, scale and opacity of the painting
// object. The topmost object paints first, so that objects under an opaque picture need not be drawn.
#pragma once

#include "runtime/Strokes.h"

#include <QRegion>

#include <functional>

class Canvas {
public:
    static constexpr double overhang = 12; // in units: how far line ends and corners may reach beyond the bounds of art

    Canvas(Strokes& strokes, QSize pixels, const QTransform& matrix);

    // The same surface in the units of a child that is placed by `matrix`.
    Canvas inside(const QTransform& matrix, double opacity) const;

    // The same, but pictures are drawn for the current scale instead of the display's.
    Canvas sharp() const;

    // The same, but pictures are not drawn finer for objects that grow.
    Canvas soft() const;

    // The same place, painting into `strokes`: the content or the mask of a layer.
    Canvas apart(Strokes& strokes) const;

    // Lets `paint` draw inside the window only.
    void through(const QRectF& window, const std::function<void(const Canvas&)>& paint) const;

    double scale() const;                // device pixels for one unit
    double pictureScale() const;         // the scale at which art and texts are drawn to be shown here
    QRectF view() const;                 // the part of the surface that could be seen here, in units
    bool sees(const QRectF& rect) const; // whether any of it could appear

    // Puts the picture's top left corner at `origin`, with `pixelsPerUnit` of its pixels to a unit.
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
    QRect _clip;          // in device pixels
    double _restingScale; // the scale of objects that neither swell nor shrink
    bool _soft = false;
};
