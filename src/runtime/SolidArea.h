// Where nothing shines through a picture: rectangles around its middle, all of a background, a panel without its rim.
// Small pictures are not looked into.
#pragma once

#include <QImage>

// Of a panel with round corners, each leaves out what the other reaches between two of them.
struct SolidArea {
    bool covers(const QRect& area) const { return highest.contains(area) || widest.contains(area); }

    QRect highest;
    QRect widest;
};

SolidArea solidArea(const QImage& image);
