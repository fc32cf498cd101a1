// A drawing as a list: which picture goes where, the topmost first. Display objects make it through a Canvas; it can be
// painted in any part, and compared with the list before it.
#pragma once

#include "runtime/DisplayObject.h"
#include "runtime/SolidArea.h"

struct Stroke;
using Strokes = std::vector<Stroke>;

// Masks and colour changes concern the finished picture of a whole tree, so that one is painted apart first.
struct Layer {
    Strokes content;
    Strokes mask; // empty: all of the content is seen
    ColorChange colorChange;
};

// One picture, or one layer.
struct Stroke {
    QRect area; // the pixels that it may touch
    QRect clip; // what the windows that it lies in leave of the surface
    double opacity = 1;
    QImage image;
    QTransform place; // from the image's pixels to those of the surface
    SolidArea solid;  // the pixels in which nothing below it is seen
    std::unique_ptr<const Layer> layer;
};

// Over what the surface holds.
void paintStrokes(QImage& surface, const Strokes& strokes);

// In these areas alone, and over black.
void paintStrokesAnew(QImage& surface, const Strokes& strokes, const std::vector<QRect>& areas);
