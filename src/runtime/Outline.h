// A filled outline. Painting it takes time in proportion to its length, not to the square of its length as with Qt. It
// is made once; then several threads can paint any part of it at the same time.
//
//     const Outline outline(path, Paint(brush, 1));
//     outline.paint(image);
#pragma once

#include "runtime/Coverage.h"
#include "runtime/Paint.h"

#include <QImage>
#include <QPainterPath>

#include <vector>

class Outline {
public:
    Outline(const QPainterPath& path, Paint paint); // in pixels

    void paint(QImage& image, QPoint corner = {}) const; // `corner` is where the image's top left pixel lies

private:
    void addLine(QPointF from, QPointF to);
    void addCurve(QPointF from, QPointF a, QPointF b, QPointF to);

    std::vector<Coverage::Line> _lines;
    QRect _area;
    Qt::FillRule _rule;
    Paint _paint;
};

QImage painted(const std::vector<Outline>& outlines, QSize size, QPoint corner = {}); // on a transparent background
