#include "runtime/TextField.h"

#include "runtime/Canvas.h"
#include "runtime/CutOut.h"
#include "runtime/FreshImage.h"
#include "runtime/LineBreak.h"
#include "runtime/Runtime.h"
#include "runtime/Shapes.h"

#include <QFont>
#include <QGlyphRun>
#include <QPainter>
#include <QPainterPath>
#include <QRawFont>

#include <algorithm>
#include <cmath>

namespace {

constexpr double endless = 1e6; // the width of a line that is not broken
constexpr double room = 2;      // around the letters in their picture: some reach beyond their line

QFont fontOf(const TextStyle& style)
{
    QFont font(Runtime::instance().fontFamily);
    font.setPixelSize(std::max(1, int(std::lround(style.size))));
    font.setWeight(QFont::Weight(style.weight));
    font.setHintingPreference(QFont::PreferNoHinting); // lines break alike at every scale
    return font;
}

// A centred paragraph shares its last two lines well; any other fills each line.
double widthOfLine(const QTextLayout& layout, int start, const TextStyle& style, double boxWidth)
{
    if (!style.wrapped)
        return endless;
    if (style.align != TextStyle::Align::Center)
        return boxWidth;
    const QString restOfParagraph = layout.text().mid(start).section(QChar::LineSeparator, 0, 0);
    return firstLineWidth(restOfParagraph, QFontMetricsF(layout.font()), boxWidth);
}

// Letter by letter: as one shape, a line takes time by the square of its length.
void strokeLetters(QPainter& painter, const QTextLayout& layout, const QPen& pen)
{
    for (const QGlyphRun& run : layout.glyphRuns()) {
        const QList<quint32> glyphs = run.glyphIndexes();
        const QList<QPointF> positions = run.positions();
        for (qsizetype i = 0; i < glyphs.size(); ++i)
            painter.strokePath(run.rawFont().pathForGlyph(glyphs[i]).translated(positions[i]), pen);
    }
}

// Clear, but for their outline.
QImage groundOfLetters(const QTextLayout& layout, const TextStyle& style, QSize size, const QTransform& place)
{
    if (style.outlineWidth <= 0 || !style.outline.isValid())
        return clearImage(size);
    const QPen pen(style.outline, 2 * style.outlineWidth, Qt::SolidLine, Qt::RoundCap, Qt::RoundJoin);
    const Shapes outlines([&](QPainter& painter) { strokeLetters(painter, layout, pen); });
    return painted(outlines.outlines(place), size);
}

// Full-width letters and digits, as Japanese input makes them, are the same ones.
QString halfWidth(QString text)
{
    constexpr char16_t toAscii = u'！' - u'!';
    for (QChar& character : text) {
        if (character >= u'！' && character <= u'～')
            character = QChar(character.unicode() - toAscii);
    }
    return text;
}

qsizetype lengthOfCommonEnd(const QString& one, const QString& other)
{
    return std::mismatch(one.crbegin(), one.crend(), other.crbegin(), other.crend()).first - one.crbegin();
}

// Takes at least so many characters away before `end`, and no half of a pair. Gives the new end.
qsizetype cutBefore(QString& text, qsizetype end, qsizetype count)
{
    qsizetype start = std::max<qsizetype>(0, end - count);
    if (start > 0 && start < text.size() && text[start].isLowSurrogate())
        --start;
    text.remove(start, end - start);
    return start;
}

} // namespace

TextField::TextField(const TextStyle& style, const QRectF& box) : _style(style), _box(box) {}

void TextField::setText(const Value& value)
{
    const QString text = value.text();
    _sample = false;
    if (text == _text && _ranges.isEmpty())
        return;
    _text = text;
    _ranges.clear();
    invalidate();
}

void TextField::setStyle(const TextStyle& style)
{
    _style = style;
    invalidate();
}

void TextField::setColor(const QColor& color)
{
    _style.color = color;
    for (QTextLayout::FormatRange& range : _ranges)
        range.format.clearForeground();
    invalidate();
}

void TextField::setColor(const QColor& color, int from, int to)
{
    QTextCharFormat format;
    format.setForeground(color);
    _ranges.append({from, to - from, format});
    invalidate();
}

void TextField::setUnderline(int from, int to)
{
    QTextCharFormat format;
    format.setFontUnderline(true);
    _ranges.append({from, to - from, format});
    invalidate();
}

double TextField::textWidth() const
{
    double width = 0;
    for (int i = 0; i < layout().lineCount(); ++i)
        width = std::max(width, layout().lineAt(i).naturalTextWidth());
    return width;
}

double TextField::textHeight() const
{
    const int lines = layout().lineCount();
    return lines > 0 ? layout().lineAt(lines - 1).rect().bottom() : 0;
}

void TextField::setGrowing(bool growing)
{
    _growing = growing;
    invalidate();
}

void TextField::setWidth(double width)
{
    _box.setWidth(width / std::max(std::abs(scaleX()), 1e-9));
    invalidate();
}

void TextField::setHeight(double height)
{
    _box.setHeight(height / std::max(std::abs(scaleY()), 1e-9));
    invalidate();
}

void TextField::type(const QString& text)
{
    QString accepted = text;
    if (!_allowed.isEmpty())
        accepted = halfWidth(text).removeIf([this](QChar character) { return !_allowed.contains(character); });
    if (!_style.wrapped)
        accepted.remove(QLatin1Char('\n'));
    const QString before = _text;
    take(accepted);
    if (_text != before)
        dispatch({Event::TextChanged, this});
}

// What is too much is cut from what was typed, not from what stood behind it.
void TextField::take(QString text)
{
    if (_maxLength == 0)
        return setText(text);
    const double room = std::max(_box.height(), textHeight());
    qsizetype end = text.size() - lengthOfCommonEnd(text, _text);
    if (text.size() > _maxLength)
        end = cutBefore(text, end, text.size() - _maxLength);
    setText(text);
    while (_style.wrapped && end > 0 && textHeight() > room) {
        end = cutBefore(text, end, 1);
        setText(text);
    }
}

void TextField::openKeyboard()
{
    Runtime::instance().openKeyboard(this);
}

void TextField::paint(const Canvas& canvas) const
{
    if (_text.isEmpty())
        return;
    QRectF area = _box;
    if (_style.wrapped)
        area.setHeight(std::max(_box.height(), textHeight())); // its last lines may lie below the box
    if (!canvas.sees(area))
        return;
    const double scale = canvas.pictureScale();
    if (std::exchange(_pictureScale, scale) != scale)
        _picture.drop();
    const DrawnPicture& shown = _picture.get([&] { return render(scale); });
    canvas.draw(shown.pixels, shown.origin, shown.scale);
}

void TextField::leaveDisplay()
{
    Runtime::instance().closeKeyboard(this);
    DisplayObject::leaveDisplay();
}

QTextLayout& TextField::layout() const
{
    if (_layout)
        return *_layout;
    QString text = _text;
    text.replace(QLatin1String("\r\n"), "\u200b\n"); // ranges count both
    text.replace(QLatin1Char('\r'), QChar::LineSeparator).replace(QLatin1Char('\n'), QChar::LineSeparator);
    _layout = std::make_unique<QTextLayout>(text, fontOf(_style));
    QTextOption option;
    option.setWrapMode(_style.wrapped ? QTextOption::WrapAtWordBoundaryOrAnywhere : QTextOption::NoWrap);
    _layout->setTextOption(option);
    _layout->setFormats(_ranges);

    double height = 0;
    _layout->beginLayout();
    for (QTextLine line = _layout->createLine(); line.isValid(); line = _layout->createLine()) {
        line.setLineWidth(widthOfLine(*_layout, line.textStart(), _style, _box.width()));
        line.setPosition({0, height});
        height += line.height();
    }
    _layout->endLayout();

    const double width = _style.wrapped ? _box.width() : textWidth();
    for (int i = 0; i < _layout->lineCount(); ++i) {
        QTextLine line = _layout->lineAt(i);
        const double free = std::max(0.0, width - line.naturalTextWidth());
        line.setPosition({free * TextStyle::share(_style.align), line.y()});
    }
    return *_layout;
}

void TextField::grow()
{
    if (!_growing)
        return;
    if (_style.wrapped) {
        _box.setHeight(textHeight());
        return;
    }
    const double added = textWidth() - _box.width();
    const double toTheLeft = added * TextStyle::share(_style.align);
    _box.adjust(-toTheLeft, 0, added - toTheLeft, 0);
}

void TextField::invalidate()
{
    _layout.reset();
    _picture.drop();
    grow();
    changed();
}

double TextField::fitting() const
{
    return _style.wrapped ? 1 : std::min(1.0, _box.width() / std::max(textWidth(), 1.0));
}

// On a page on which more is written than it holds, the first lines have left at the top.
double TextField::heightAbove() const
{
    if (!_input || !_style.wrapped || _maxLength > 0 || textHeight() <= _box.height())
        return 0;
    int line = 0;
    while (line < layout().lineCount() - 1 && textHeight() - layout().lineAt(line).y() > _box.height())
        ++line;
    return layout().lineAt(line).y();
}

// Where the text's own top left corner lies in the box.
QPointF TextField::textOrigin() const
{
    const double y = _style.centered ? _box.top() + (_box.height() - textHeight()) / 2 : _box.top();
    if (_style.wrapped)
        return {_box.left(), y - heightAbove()};
    const double free = std::max(0.0, _box.width() - textWidth());
    return {_box.left() + free * TextStyle::share(_style.align), y};
}

DrawnPicture TextField::render(double scale) const
{
    const double margin = room + _style.outlineWidth;
    const double width = _style.wrapped ? _box.width() : textWidth() * fitting();
    const QSizeF size(width + 2 * margin, textHeight() + 2 * margin);
    const QTransform place = QTransform().scale(scale, scale).translate(margin, margin).scale(fitting(), 1);
    QImage image = groundOfLetters(layout(), _style, (size * scale).toSize(), place);

    QPainter painter(&image);
    painter.setRenderHints(QPainter::Antialiasing | QPainter::TextAntialiasing);
    painter.setTransform(place);
    painter.setPen(_style.color);
    layout().draw(&painter, {});
    painter.end();                     // else the picture would be copied
    const QRect ink = seenArea(image); // a line is much higher than its letters
    const QPointF corner = textOrigin() - QPointF(margin, margin) + QPointF(ink.topLeft()) / scale;
    return {cutOut(std::move(image), ink), corner, scale};
}
