// Fills a large shape. Qt takes time by the square of an outline's length, so it is given the shape in tiles with a
// short piece of the outline in each. They meet between pixels, and leave no seam.
#pragma once

#include <QPainterPath>

// The path and the area are in pixels, and the painter has no matrix. Nothing is painted outside the area.
void fillInTiles(QPainter& painter, const QPainterPath& path, const QBrush& brush, const QRect& area);
