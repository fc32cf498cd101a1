// Finds the opaque area around the middle of a picture: all of a background, a panel without its rim. Small pictures
// are not searched.
#pragma once

#include <QImage>

// Two opaque rectangles. On a panel with round corners, one reaches further up and down, the other further to the
// sides.
struct SolidArea {
    bool covers(const QRect& area) const { return highest.contains(area) || widest.contains(area); }

    QRect highest;
    QRect widest;
};

SolidArea solidArea(const QImage& image);
