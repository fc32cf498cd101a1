#include "runtime/Paint.h"

#include <QPainter>

#include <algorithm>
#include <array>
#include <cmath>

namespace {

constexpr int gradientColors = 256;
constexpr int atOnce = 4; // pixels
constexpr double smallestRadius = 1e-6;
constexpr double farthestFocus = 0.999; // of the radius

// Multiplies by a share of 255, without a division and within 16 bits: compilers do sixteen at once.
uint8_t times(uint8_t value, uint8_t share)
{
    const uint16_t product = uint16_t(value * share);
    return uint8_t(uint16_t(product + (product >> 8) + 128) >> 8);
}

// The four channels of one pixel at once.
QRgb times(QRgb color, uint8_t share)
{
    constexpr uint64_t channels = 0x00ff00ff00ff00ff;
    constexpr uint64_t halves = 0x0080008000800080;
    const uint64_t product = ((color | uint64_t(color) << 24) & channels) * share;
    const uint64_t result = (product + (product >> 8 & channels) + halves) >> 8 & channels;
    return QRgb(result | result >> 24);
}

QRgb over(QRgb below, QRgb color)
{
    return color + times(below, uint8_t(255 - qAlpha(color)));
}

void fillPlainly(QRgb* pixels, int count, QRgb color)
{
    const uint8_t rest = uint8_t(255 - qAlpha(color));
    if (rest == 0) {
        std::fill_n(pixels, count, color);
        return;
    }
    std::array<QRgb, atOnce> colors;
    colors.fill(color);
    const uint8_t* const added = reinterpret_cast<const uint8_t*>(colors.data());
    for (; count >= atOnce; count -= atOnce, pixels += atOnce) {
        uint8_t* const bytes = reinterpret_cast<uint8_t*>(pixels);
        for (size_t i = 0; i < sizeof(colors); ++i)
            bytes[i] = uint8_t(added[i] + times(bytes[i], rest));
    }
    for (; count > 0; --count, ++pixels)
        *pixels = over(*pixels, color);
}

std::vector<QRgb> colorsOf(const QGradient& gradient)
{
    std::vector<QRgb> colors(gradientColors);
    QImage row(reinterpret_cast<uchar*>(colors.data()), gradientColors, 1, QImage::Format_ARGB32_Premultiplied);
    QLinearGradient along(0, 0, gradientColors, 0);
    along.setStops(gradient.stops());
    along.setInterpolationMode(gradient.interpolationMode());
    QPainter painter(&row);
    painter.setCompositionMode(QPainter::CompositionMode_Source);
    painter.fillRect(row.rect(), along);
    return colors;
}

} // namespace

Paint::Paint(const QBrush& brush, double opacity)
{
    if (const QGradient* const gradient = brush.gradient()) {
        _colors = colorsOf(*gradient);
        placeGradient(*gradient, brush.transform());
    } else {
        _colors = {qPremultiply(brush.color().rgba())};
    }
    for (QRgb& color : _colors)
        color = times(color, uint8_t(opacity * 255));
}

void Paint::placeGradient(const QGradient& gradient, const QTransform& toPixels)
{
    _spread = gradient.spread();
    _isRound = gradient.type() == QGradient::RadialGradient;
    QTransform place;
    if (_isRound) {
        const auto& circles = static_cast<const QRadialGradient&>(gradient);
        const QPointF focus = circles.focalPoint();
        const double radius = std::max(circles.radius(), smallestRadius);
        const QPointF middle = (circles.center() - focus) / radius;
        const double beyond = std::max(1.0, std::hypot(middle.x(), middle.y()) / farthestFocus);
        _middleX = float(middle.x() / beyond);
        _middleY = float(middle.y() / beyond);
        place = QTransform(radius, 0, 0, radius, focus.x(), focus.y());
    } else {
        const auto& line = static_cast<const QLinearGradient&>(gradient);
        const QPointF way = line.finalStop() - line.start();
        place = QTransform(way.x(), way.y(), -way.y(), way.x(), line.start().x(), line.start().y());
    }
    _toGradient = (place * toPixels).inverted();
}

inline QRgb Paint::colorAt(float x, float y) const
{
    float place = x;
    if (_isRound) {
        const float towards = x * _middleX + y * _middleY;
        const float rest = 1 - _middleX * _middleX - _middleY * _middleY;
        place = (std::sqrt(towards * towards + rest * (x * x + y * y)) - towards) / rest;
    }
    if (_spread != QGradient::PadSpread) {
        const float round = _spread == QGradient::ReflectSpread ? 2 : 1;
        place -= round * std::floor(place / round);
        place = std::min(place, 2 - place);
    }
    return _colors[unsigned(int(std::min(1.0f, std::max(0.0f, place)) * (gradientColors - 1) + 0.5f))];
}

void Paint::fill(QRgb* pixels, QPoint place, int count, uint8_t share) const
{
    if (_colors.size() == 1)
        return fillPlainly(pixels, count, times(_colors.front(), share));
    const QPointF middle = _toGradient.map(QPointF(place) + QPointF(0.5, 0.5));
    const float x = float(middle.x());
    const float y = float(middle.y());
    const float stepX = float(_toGradient.m11());
    const float stepY = float(_toGradient.m12());
    if (!_isRound && std::abs(stepX) * float(count) < 1.0f / gradientColors)
        return fillPlainly(pixels, count, times(colorAt(x, y), share));
    for (int i = 0; i < count; ++i) {
        const QRgb color = colorAt(x + stepX * float(i), y + stepY * float(i));
        const bool covers = share == 255 && qAlpha(color) == 255;
        pixels[i] = covers ? color : over(pixels[i], times(color, share));
    }
}
