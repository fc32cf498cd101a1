#include "runtime/Coverage.h"

namespace {

float halfSquare(float length)
{
    return length * length / 2;
}

// Clamps `value`; one that is not a number becomes `least`.
float between(float least, float value, float most)
{
    return std::min(most, std::max(least, value));
}

} // namespace

void Coverage::begin(const QRect& area)
{
    _area = area;
    _cellsPerRow = size_t(area.width()) + 2; // two more, for changes at the right edge or behind it
    _wordsPerRow = _cellsPerRow / 64 + 1;
    const size_t cells = _cellsPerRow * area.height();
    const size_t words = _wordsPerRow * area.height();
    if (_cells.size() < cells) // a new vector is all zeros, and no larger than needed
        _cells = std::vector<float>(cells);
    if (_touched.size() < words)
        _touched = std::vector<uint64_t>(words);
}

void Coverage::add(const std::vector<Line>& lines)
{
    const float areaTop = float(_area.top());
    const float areaLeft = float(_area.left());
    const float height = float(_area.height());
    for (const Line& line : lines) {
        const float top = line.top - areaTop;
        const float bottom = std::min(line.bottom - areaTop, height);
        float y = std::max(top, 0.0f);
        if (y >= bottom)
            continue;
        const float start = line.x - areaLeft;
        float x = start + line.slope * (y - top);
        for (int row = int(y); y < bottom; ++row) {
            const float nextY = std::min(float(row + 1), bottom);
            const float nextX = start + line.slope * (nextY - top);
            addInRow(rowAt(row), x, nextX, line.winding * (nextY - y));
            y = nextY;
            x = nextX;
        }
    }
}

// Adds a piece of a line that lies in one row.
inline void Coverage::addInRow(Row row, float fromX, float toX, float height) const
{
    const float width = float(_area.width());
    float left = std::min(fromX, toX);
    float right = std::max(fromX, toX);
    if (left < 0 && right > 0) { // the part beyond the left edge covers the whole row
        const float beyond = height * left / (left - right);
        row.put(0, beyond);
        height -= beyond;
    }
    if (left < width && right > width)
        height *= (width - std::max(left, 0.0f)) / (right - std::max(left, 0.0f));
    left = between(0, left, width);
    right = between(0, right, width);

    const int first = int(left);
    const int last = int(right);
    if (first == last) {
        const float later = height * ((left + right) / 2 - float(first));
        row.put(first, height - later);
        row.put(first + 1, later);
        return;
    }
    const float perPixel = height / (right - left);
    float told = perPixel * halfSquare(float(first + 1) - left);
    row.put(first, told);
    for (int cell = first + 1; cell < last; ++cell) {
        const float covered = perPixel * (float(cell) + 0.5f - left);
        row.put(cell, covered - told);
        told = covered;
    }
    const float later = perPixel * halfSquare(right - float(last));
    row.put(last, height - later - told);
    row.put(last + 1, later);
}
