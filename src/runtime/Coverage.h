// Computes how much of each pixel lies inside an outline. Each line adds to the cells that it crosses by how much the
// coverage changes there. The sum of a row's cells up to a pixel is the covered share of that pixel.
//
//     coverage.begin(area);
//     coverage.add(lines);
//     coverage.tell(Qt::WindingFill, [&](QPoint first, int count, uint8_t share) { … });
#pragma once

#include <QPoint>
#include <QRect>

#include <algorithm>
#include <bit>
#include <cmath>
#include <cstdint>
#include <utility>
#include <vector>

class Coverage {
public:
    struct Line { // downwards, in pixels
        float top, bottom;
        float x, slope; // where it begins, and how far it goes to the right in each row
        float winding;  // -1 where the outline goes upwards
    };

    void begin(const QRect& area);
    void add(const std::vector<Line>& lines);

    // Passes each run of equally covered pixels in a row to `fill`, with their coverage, up to 255. Clears all cells.
    template <class Fill>
    void tell(Qt::FillRule rule, const Fill& fill)
    {
        for (int y = 0; y < _area.height(); ++y) {
            Row row = rowAt(y);
            float sum = 0;
            int from = 0;
            uint8_t share = 0;
            const auto endAt = [&](int x) {
                if (const int to = std::min(x, _area.width()); share > 0 && to > from)
                    fill(_area.topLeft() + QPoint(from, y), to - from, share);
                from = x;
            };
            for (size_t word = 0; word < _wordsPerRow; ++word) {
                for (uint64_t left = std::exchange(row.touched[word], 0); left != 0; left &= left - 1) {
                    const int x = int(word) * 64 + std::countr_zero(left);
                    sum += std::exchange(row.cells[x], 0.0f);
                    if (const uint8_t next = shareOf(sum, rule); next != share) {
                        endAt(x);
                        share = next;
                    }
                }
            }
            endAt(_area.width());
        }
    }

private:
    struct Row {
        float* cells;
        uint64_t* touched; // a bit for each cell that is not zero

        void put(int cell, float amount)
        {
            cells[cell] += amount;
            touched[unsigned(cell) / 64] |= uint64_t(1) << unsigned(cell) % 64;
        }
    };

    static uint8_t shareOf(float sum, Qt::FillRule rule)
    {
        float share = std::abs(sum);
        if (rule == Qt::OddEvenFill)
            share = std::abs(share - 2 * float(int(share / 2 + 0.5f)));
        return uint8_t(std::min(share, 1.0f) * 255 + 0.5f);
    }

    Row rowAt(int y) { return {&_cells[y * _cellsPerRow], &_touched[y * _wordsPerRow]}; }
    void addInRow(Row row, float fromX, float toX, float height) const;

    QRect _area;
    size_t _cellsPerRow = 0;
    size_t _wordsPerRow = 0;
    std::vector<float> _cells;
    std::vector<uint64_t> _touched;
};
