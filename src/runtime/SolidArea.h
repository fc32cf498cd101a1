// A rectangle around a picture's middle through which nothing shines: all of a background, a panel without its rim.
// Small pictures are not looked into.
#pragma once

#include <QImage>

QRect solidArea(const QImage& image);
