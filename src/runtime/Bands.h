// Paints shapes on the threads of Qt's pool and waits for them; a large picture in several bands at once.
//
//     QImage image = paintInBands(size, bandsFor(size), [&](QPainter& painter, int band) { … });
//
// One band is worth it too: on any other thread Qt hands every few rows of every shape to its pool, and waking that
// costs more than the painting.
#pragma once

#include <QImage>

#include <functional>

class QPainter;

int bandsFor(QSize size);

// `paint` paints the whole picture, smoothed and on a clear ground, once for each band and for all at the same time.
QImage paintInBands(QSize size, int bands, const std::function<void(QPainter&, int band)>& paint);
