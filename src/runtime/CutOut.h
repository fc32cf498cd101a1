// Crops the transparent edges off pictures.
#pragma once

#include <QImage>

QRect seenArea(const QImage& image); // the bounds of all pixels that are not transparent
QImage cutOut(QImage image, const QRect& area);
