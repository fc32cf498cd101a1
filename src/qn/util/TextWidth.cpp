#include "qn/util/TextWidth.h"

#include <numeric>

namespace {

int widthOf(QChar character)
{
    return character < u'\x80' ? 1 : 2;
}

} // namespace

int getStringNumber(const QString& text)
{
    return std::accumulate(text.begin(), text.end(), 0, [](int sum, QChar next) { return sum + widthOf(next); });
}

QString shortenText(const QString& text, int width)
{
    qsizetype end = 0;
    for (int used = 0; end < text.size(); ++end) {
        used += widthOf(text[end]);
        if (used > width)
            break;
    }
    if (end == text.size())
        return text;
    if (end > 0 && text[end - 1].isHighSurrogate())
        --end;
    return text.first(end) + "...";
}
