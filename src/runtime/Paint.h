// What an outline is filled with: one colour, or a gradient.
//
//     const Paint paint(brush, 1);
//     paint.fill(pixels, place, count, 255);
#pragma once

#include <QBrush>

#include <cstdint>
#include <vector>

class Paint {
public:
    Paint(const QBrush& brush, double opacity); // a gradient lies where its own transform puts it, in pixels

    // Paints over a run of pixels in one row, the first of which lies at `place`. `share` is their coverage, up to 255.
    void fill(QRgb* pixels, QPoint place, int count, uint8_t share) const;

private:
    void placeGradient(const QGradient& gradient, const QTransform& toPixels);
    QRgb colorAt(float x, float y) const;

    std::vector<QRgb> _colors; // from the gradient's beginning to its end

    // In its own units a gradient runs along x from 0 to 1, or in circles from (0, 0) to the circle around `_middle`.
    QTransform _toGradient;
    QGradient::Spread _spread = QGradient::PadSpread;
    bool _isRound = false;
    float _middleX = 0, _middleY = 0;
};
