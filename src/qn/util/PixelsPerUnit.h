// How fine a picture of the server is: a pixel is a unit, unless its text chunk "PixelsPerUnit" says 2, 3 or 4. The
// resolution that a file names is no guide: any editor writes one.
#pragma once

#include <QImage>

inline int pixelsPerUnitOf(const QImage& image)
{
    constexpr int most = 4;
    const int named = image.text("PixelsPerUnit").toInt();
    return named >= 1 && named <= most ? named : 1;
}
