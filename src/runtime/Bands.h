// Paints a large picture in several bands at once, on the threads of Qt's pool and on the calling thread.
//
//     paintInBands(image, image.rect(), [&](QImage& band, QPoint corner) { … });
#pragma once

#include <QImage>

#include <functional>

// Each band shares its pixels with the image; `corner` is the place of its top left pixel there.
void paintInBands(QImage& image, const QRect& area, const std::function<void(QImage& band, QPoint corner)>& paint);
