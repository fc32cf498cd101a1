// Paints a large picture in several bands at once, on the threads of Qt's pool and on the one that waits for them.
//
//     paintInBands(image, image.rect(), [&](QImage& band, QPoint corner) { … });
#pragma once

#include <QImage>

#include <functional>

// A band shares its pixels with the image; its top left one is `corner` there.
void paintInBands(QImage& image, const QRect& area, const std::function<void(QImage& band, QPoint corner)>& paint);
