#include "runtime/TextField.h"

#include "runtime/Canvas.h"
#include "runtime/CutOut.h"
#include "runtime/FreshImage.h"
#include "runtime/Runtime.h"
#include "runtime/Shapes.h"

#include <QGlyphRun>
#include <QPainter>
#include <QPainterPath>
#include <QRawFont>

#include <algorithm>
#include <cmath>

namespace {

constexpr double aroundLetters = 2; // the margin in a picture of text: some letters reach beyond their line

// The lines in one picture. Of a long text, only the pictures that are seen are painted.
constexpr int linesOfPicture = 12;

std::vector<QTextLine> linesOf(const QTextLayout& layout, size_t picture)
{
    std::vector<QTextLine> lines;
    const int first = int(picture) * linesOfPicture;
    for (int i = first; i < std::min(first + linesOfPicture, layout.lineCount()); ++i)
        lines.push_back(layout.lineAt(i));
    return lines;
}

// Paints letter by letter: as one shape, a line would take time in proportion to the square of its length.
void strokeLetters(QPainter& painter, const QTextLine& line, const QPen& pen)
{
    for (const QGlyphRun& run : line.glyphRuns()) {
        const QList<quint32> glyphs = run.glyphIndexes();
        const QList<QPointF> positions = run.positions();
        for (qsizetype i = 0; i < glyphs.size(); ++i)
            painter.strokePath(run.rawFont().pathForGlyph(glyphs[i]).translated(positions[i]), pen);
    }
}

// A transparent picture with nothing but the outline of the letters.
QImage groundOfLetters(const std::vector<QTextLine>& lines, const TextStyle& style, QSize size, const QTransform& place)
{
    if (style.outlineWidth <= 0 || !style.outline.isValid())
        return clearImage(size);
    const QPen pen(style.outline, 2 * style.outlineWidth, Qt::SolidLine, Qt::RoundCap, Qt::RoundJoin);
    const Shapes outlines([&](QPainter& painter) {
        for (const QTextLine& line : lines)
            strokeLetters(painter, line, pen);
    });
    return painted(outlines.outlines(place), size);
}

// Replaces full-width letters and digits, which Japanese input produces, by plain ones.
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

// Removes at least `count` characters before `end`, and never half of a surrogate pair. Returns the new end.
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

double TextField::textHeight() const
{
    const int lines = layout().lineCount();
    return lines > 0 ? layout().lineAt(lines - 1).rect().bottom() : 0;
}

bool TextField::fits() const
{
    return layout().font().pixelSize() == std::lround(_style.size) && layout().text() == textOfLines(_text);
}

void TextField::setGrowing(bool growing, double height)
{
    _growing = growing;
    _growingHeight = height;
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

// Excess characters are removed from what was typed, not from the text behind it.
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
    if (std::exchange(_pictureScale, scale) != scale || _pictures.empty())
        _pictures = std::vector<KeptPicture>(size_t(layout().lineCount() - 1) / linesOfPicture + 1);
    for (size_t i = 0; i < _pictures.size(); ++i) {
        if (!canvas.sees(areaOf(i)))
            continue;
        const DrawnPicture& shown = _pictures[i].get([&] { return render(i); });
        canvas.draw(shown.pixels, shown.origin, shown.scale);
    }
}

void TextField::leaveDisplay()
{
    Runtime::instance().closeKeyboard(this);
    DisplayObject::leaveDisplay();
}

const QTextLayout& TextField::layout() const
{
    if (!_layout)
        _layout = layOut(_text, _style, _ranges, room());
    return *_layout;
}

TextRoom TextField::room() const
{
    const double width = _style.wrapped ? _box.width() : TextRoom::endless;
    if (_input)
        return {.width = width};
    if (_growing)
        return {.width = width, .height = _growingHeight, .ends = false};
    return {.width = _box.width(), .height = _box.height()};
}

void TextField::grow()
{
    if (!_growing)
        return;
    if (_style.wrapped)
        return _box.setHeight(textHeight());
    const double added = textWidth() - _box.width();
    const double toTheLeft = added * TextStyle::share(_style.align);
    _box.adjust(-toTheLeft, 0, added - toTheLeft, 0);
}

void TextField::invalidate()
{
    _layout.reset();
    _pictures.clear();
    grow();
    changed();
}

double TextField::fitting() const
{
    return _style.wrapped ? 1 : std::min(1.0, _box.width() / std::max(textWidth(), 1.0));
}

// The height of the first lines, which are scrolled out of view when more is typed than the box holds.
double TextField::heightAbove() const
{
    if (!_input || !_style.wrapped || _maxLength > 0 || textHeight() <= _box.height())
        return 0;
    int line = 0;
    while (line < layout().lineCount() - 1 && textHeight() - layout().lineAt(line).y() > _box.height())
        ++line;
    return layout().lineAt(line).y();
}

// The place of the text's own top left corner in the box.
QPointF TextField::textOrigin() const
{
    const double room = _box.height() - textHeight();
    const bool isTooLong = _input && _style.wrapped && room < 0; // it then begins at the top
    const double y = _box.top() + (_style.centered && !isTooLong ? room / 2 : 0);
    if (_style.wrapped)
        return {_box.left(), y - heightAbove()};
    const double free = std::max(0.0, _box.width() - textWidth());
    return {_box.left() + free * TextStyle::share(_style.align), y};
}

QRectF TextField::areaOf(size_t picture) const
{
    const std::vector<QTextLine> lines = linesOf(layout(), picture);
    const double top = std::floor(lines.front().y() * _pictureScale) / _pictureScale; // pictures join without a seam
    const double width = _style.wrapped ? _box.width() : textWidth() * fitting();
    const double margin = aroundLetters + _style.outlineWidth;
    return QRectF(textOrigin() + QPointF(0, top), QSizeF(width, lines.back().rect().bottom() - top))
        .adjusted(-margin, -margin, margin, margin);
}

DrawnPicture TextField::render(size_t picture) const
{
    const std::vector<QTextLine> lines = linesOf(layout(), picture);
    const QRectF area = areaOf(picture);
    const QPointF origin = textOrigin() - area.topLeft();
    const double scale = _pictureScale;
    const QTransform place = QTransform().scale(scale, scale).translate(origin.x(), origin.y()).scale(fitting(), 1);
    QImage image = groundOfLetters(lines, _style, (area.size() * scale).toSize(), place);

    QPainter painter(&image);
    painter.setRenderHints(QPainter::Antialiasing | QPainter::TextAntialiasing);
    painter.setTransform(place);
    painter.setPen(_style.color);
    for (const QTextLine& line : lines)
        line.draw(&painter, {});
    painter.end();                     // otherwise the picture would be copied
    const QRect ink = seenArea(image); // a line is much higher than its letters
    return {cutOut(std::move(image), ink), area.topLeft() + QPointF(ink.topLeft()) / scale, scale};
}
