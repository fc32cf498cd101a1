#include "runtime/TextLayout.h"

#include "runtime/LineBreak.h"
#include "runtime/Runtime.h"
#include "runtime/TextField.h"

#include <QFont>

#include <algorithm>
#include <cmath>

namespace {

constexpr double smallestLetters = 20;
constexpr double narrowest = 0.6; // of its natural width: a line is still legible
constexpr double leading = 0.3;   // of the type size: the empty room above and below the letters of a line
constexpr double slack = 1;       // against rounding, and less than any letter
constexpr double endlessLine = 1e6;

QFont fontOf(const TextStyle& style)
{
    QFont font(Runtime::instance().fontFamily);
    font.setPixelSize(std::max(1, int(std::lround(style.size))));
    font.setWeight(QFont::Weight(style.weight));
    font.setHintingPreference(QFont::PreferNoHinting); // lines break in the same places at every scale
    return font;
}

// Lays out one text.
class Typesetter {
public:
    Typesetter(const QString& text, const TextStyle& style, const QList<QTextLayout::FormatRange>& ranges,
        const TextRoom& room)
        : _text(textOfLines(text)),
          _style(style),
          _ranges(ranges),
          _room(room)
    {
    }

    std::unique_ptr<QTextLayout> set()
    {
        const double empty = _room.ends ? 2 * leading * _style.size : 0;
        bool fits = breakLines(_room.height + empty); // designers draw the box around the letters alone
        if (!_style.wrapped && widthOfLines(*_layout) > longestLine()) {
            endLongLines();
            fits = breakLines(_room.height + empty);
        }
        while (!fits && _style.size > smallestLetters) {
            _style.size = std::max(smallestLetters, _style.size - 1);
            fits = breakLines(_room.height);
        }
        if (!fits) {
            if (_room.ends)
                endBeforeLastLine();
            breakLines(TextRoom::endless);
        }
        align();
        return std::move(_layout);
    }

private:
    double longestLine() const { return _style.wrapped ? _room.width : _room.width / narrowest; }

    // Breaks the text up to the first line that is too low. Returns false if there is one.
    bool breakLines(double height)
    {
        _layout = std::make_unique<QTextLayout>(_text, fontOf(_style));
        QTextOption option;
        option.setWrapMode(_style.wrapped ? QTextOption::WrapAtWordBoundaryOrAnywhere : QTextOption::NoWrap);
        _layout->setTextOption(option);
        _layout->setFormats(_ranges);

        double bottom = 0;
        _layout->beginLayout();
        for (QTextLine line = _layout->createLine(); line.isValid(); line = _layout->createLine()) {
            line.setLineWidth(widthOfLine(line.textStart()));
            line.setPosition({0, bottom});
            bottom += line.height();
            if (bottom > height && _layout->lineCount() > 1)
                break;
        }
        _layout->endLayout();
        return bottom <= height || _layout->lineCount() <= 1;
    }

    // A centred paragraph is balanced over its last two lines; any other fills each line.
    double widthOfLine(int start) const
    {
        if (!_style.wrapped)
            return endlessLine;
        if (_style.align != TextStyle::Align::Center)
            return _room.width;
        const qsizetype end = _text.indexOf(QChar::LineSeparator, start);
        const QString restOfParagraph = _text.mid(start, end < 0 ? -1 : end - start);
        return firstLineWidth(restOfParagraph, QFontMetricsF(_layout->font()), _room.width);
    }

    void endLongLines()
    {
        const QFontMetricsF metrics(_layout->font());
        QStringList lines = _text.split(QChar::LineSeparator);
        for (QString& line : lines) {
            const QString beginning = beginningOf(line, metrics, longestLine());
            if (metrics.horizontalAdvance(beginning) > longestLine())
                line = ended(beginning);
        }
        _text = lines.join(QChar::LineSeparator);
    }

    void endBeforeLastLine()
    {
        const QTextLine last = _layout->lineAt(_layout->lineCount() - 2);
        _text = _text.first(last.textStart()) + ended(_text.mid(last.textStart(), last.textLength()).trimmed());
    }

    QString ended(const QString& line) const
    {
        return QFontMetricsF(_layout->font()).elidedText(line + u'…', Qt::ElideRight, longestLine() - slack);
    }

    void align()
    {
        const double width = _style.wrapped ? _room.width : widthOfLines(*_layout);
        for (int i = 0; i < _layout->lineCount(); ++i) {
            QTextLine line = _layout->lineAt(i);
            const double free = std::max(0.0, width - line.naturalTextWidth());
            line.setPosition({free * TextStyle::share(_style.align), line.y()});
        }
    }

    QString _text;
    TextStyle _style;
    const QList<QTextLayout::FormatRange>& _ranges;
    const TextRoom& _room;
    std::unique_ptr<QTextLayout> _layout;
};

} // namespace

QString textOfLines(QString text)
{
    text.replace(QLatin1String("\r\n"), "\u200b\n"); // keeps the length, since ranges count both characters
    return text.replace(QLatin1Char('\r'), QChar::LineSeparator).replace(QLatin1Char('\n'), QChar::LineSeparator);
}

std::unique_ptr<QTextLayout> layOut(
    const QString& text, const TextStyle& style, const QList<QTextLayout::FormatRange>& ranges, const TextRoom& room)
{
    return Typesetter(text, style, ranges, room).set();
}

double widthOfLines(const QTextLayout& layout)
{
    double width = 0;
    for (int i = 0; i < layout.lineCount(); ++i)
        width = std::max(width, layout.lineAt(i).naturalTextWidth());
    return width;
}
