#include "runtime/LineBreak.h"

#include <QTextBoundaryFinder>

#include <algorithm>
#include <cmath>

namespace {

constexpr double slack = 6; // against rounding and kerning, and less than any letter

// How much the two lines may differ, as a share of the whole text, for the sake of a break between these letters.
double worthOfBreak(QChar before, QChar after)
{
    if (QStringView(u"。！？").contains(before))
        return 0.7;
    if (before == u'、')
        return 0.55;
    if (QStringView(u"おご").contains(before)) // they belong to the word after them
        return 0;
    const bool beginsWord = before.script() == QChar::Script_Hiragana && after.script() != QChar::Script_Hiragana;
    return beginsWord || before.isSpace() ? 0.25 : 0;
}

} // namespace

double firstLineWidth(const QString& text, const QFontMetricsF& metrics, double width)
{
    const double whole = metrics.horizontalAdvance(beginningOf(text, metrics, 2 * width));
    if (whole <= width || whole > 2 * width)
        return width;
    double best = width;
    double bestScore = -1;
    QTextBoundaryFinder breaks(QTextBoundaryFinder::Line, text);
    for (qsizetype at = breaks.toNextBoundary(); at > 0 && at < text.size(); at = breaks.toNextBoundary()) {
        const double first = metrics.horizontalAdvance(text.first(at));
        const double second = whole - first;
        const double score = worthOfBreak(text[at - 1], text[at]) - std::abs(first - second) / whole;
        if (std::max(first, second) + slack <= width && score > bestScore) {
            best = first + slack;
            bestScore = score;
        }
    }
    return best;
}

QString beginningOf(const QString& text, const QFontMetricsF& metrics, double width)
{
    qsizetype length = 64;
    while (length < text.size() && metrics.horizontalAdvance(text.first(length)) <= width)
        length *= 2;
    return text.first(std::min(length, text.size()));
}
