// Paints on the threads of Qt's pool and waits for them; a large picture in several bands at once.
//
//     paintInBands(image, image.rect(), [&](QImage& band, QPoint corner) { … });
//     QImage image = paintedInBands(size, [&](QPainter& painter) { … });
//
// One band is worth it too: on any other thread Qt hands every few rows of every shape to its pool, and waking that
// costs more than the painting.
#pragma once

#include <QImage>

#include <functional>

class QPainter;

// A band shares its pixels with the image; its top left one is `corner` there.
void paintInBands(QImage& image, const QRect& area, const std::function<void(QImage& band, QPoint corner)>& paint);

// `paint` paints the whole picture, smoothed and on a clear ground, once for each band and for all at the same time.
QImage paintedInBands(QSize size, const std::function<void(QPainter&)>& paint);
