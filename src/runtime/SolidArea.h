// Where nothing shines through a picture: rectangles around its middle, all of a background, a panel without its rim.
// Small pictures are not looked into.
#pragma once

#include <QImage>

// Of a panel with round corners, each leaves out what the other reaches between two of them.
struct SolidArea {
    QRect highest;
    QRect widest;
};

SolidArea solidArea(const QImage& image);
