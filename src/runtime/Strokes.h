// A drawing as a list: which picture goes where, the topmost first. Display objects make it through a Canvas. Any part
// of it can be painted, and it can be compared with the previous list.
#pragma once

#include "runtime/DisplayObject.h"
#include "runtime/SolidArea.h"

struct Stroke;
using Strokes = std::vector<Stroke>;

// Masks and colour changes apply to the finished picture of a whole tree, so the tree is painted separately first.
struct Layer {
    Strokes content;
    Strokes mask; // empty: all of the content is seen
    ColorChange colorChange;
};

// One picture, or one layer.
struct Stroke {
    QRect area; // the pixels that it may touch
    QRect clip; // the part of the surface inside all windows around it
    double opacity = 1;
    QImage image;
    QTransform place; // from the image's pixels to those of the surface
    SolidArea solid;  // the pixels in which nothing below it is seen
    std::unique_ptr<const Layer> layer;
};

// Paints over what the surface holds.
void paintStrokes(QImage& surface, const Strokes& strokes);

// Paints these areas only, and over black.
void paintStrokesAnew(QImage& surface, const Strokes& strokes, const std::vector<QRect>& areas);
