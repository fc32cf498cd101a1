// Pictures without the clear pixels around them.
#pragma once

#include <QImage>

QRect seenArea(const QImage& image); // the part of a picture in which anything is seen
QImage cutOut(QImage image, const QRect& area);
