// Lays out a text in its box: breaks and aligns its lines, and keeps them to what the box can show.
//
// A text that is too long is set in smaller letters. If even the smallest legible ones are too large, it ends with "…".
// A single line is drawn narrower instead.
#pragma once

#include <QTextLayout>

#include <limits>
#include <memory>

struct TextStyle;

struct TextRoom {
    static constexpr double endless = std::numeric_limits<double>::infinity();

    double width = endless;
    double height = endless;
    bool ends = true; // otherwise a text that is too long even in the smallest letters goes on below the box
};

// The text with its line breaks as QTextLayout needs them. Positions in it stay the same.
QString textOfLines(QString text);

std::unique_ptr<QTextLayout> layOut(
    const QString& text, const TextStyle& style, const QList<QTextLayout::FormatRange>& ranges, const TextRoom& room);

double widthOfLines(const QTextLayout& layout); // of the longest
