// The lines of a text in its box: broken, aligned to each other, and never more than the box can show.
//
// What is too long is set smaller, as far as it stays legible, and then ends with "…". A single line is not set
// smaller: it is drawn narrower, as far as it stays legible.
#pragma once

#include <QTextLayout>

#include <limits>
#include <memory>

struct TextStyle;

struct TextRoom {
    static constexpr double endless = std::numeric_limits<double>::infinity();

    double width = endless;
    double height = endless;
    bool ends = true; // else what is too long even in the smallest letters goes on below the box
};

// The text as a layout wants it. Positions in it are those in the text.
QString textOfLines(QString text);

std::unique_ptr<QTextLayout> layOut(
    const QString& text, const TextStyle& style, const QList<QTextLayout::FormatRange>& ranges, const TextRoom& room);

double widthOfLines(const QTextLayout& layout); // of the longest
