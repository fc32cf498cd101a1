// A box of plain text, to read or to type into.
//
// Width and height are those of the box. A text that is too long for it is set smaller, a single line narrower. If it
// would no longer be legible, it ends with "…". Positions in the text count 16-bit units, as QString does.
#pragma once

#include "base/Value.h"
#include "runtime/DisplayObject.h"
#include "runtime/KeptPicture.h"
#include "runtime/TextLayout.h"

#include <QColor>

#include <concepts>

struct TextStyle {
    enum class Align { Left, Center, Right };
    static double share(Align align) { return int(align) / 2.0; } // of the free room, to the left of a line

    double size = 24;
    int weight = 700; // as QFont counts it
    QColor color = Qt::black;
    QColor outline;          // none when not valid
    double outlineWidth = 0; // how far it reaches beyond the letters
    Align align = Align::Left;
    bool centered = false; // between the upper and lower edge of the box
    bool wrapped = false;  // several lines, broken at the width of the box
};

class TextField : public DisplayObject {
public:
    TextField(const TextStyle& style, const QRectF& box);

    const QString& text() const { return _text; }
    void setText(const Value& text); // also a whole number
    template <std::floating_point T>
    void setText(T fraction) = delete;      // would show all its digits: format it first
    void markAsSample() { _sample = true; } // the text is a placeholder until code sets another
    bool showsSample() const { return _sample && !_text.isEmpty(); }

    const TextStyle& style() const { return _style; }
    void setStyle(const TextStyle& style);                // also for texts set later
    void setColor(const QColor& color);                   // of the whole text and of those set later
    void setColor(const QColor& color, int from, int to); // of `from` to `to` - 1, until the text changes
    void setUnderline(int from, int to);

    // The size of the text alone, final as soon as the text is set.
    double textWidth() const { return widthOfLines(layout()); }
    double textHeight() const;
    qsizetype shownLength() const { return layout().text().size(); } // up to "…"
    bool fits() const;                                               // nothing had to be set smaller or left out

    // The box grows with the text: in height when the text is wrapped, otherwise in width, away from the side to which
    // it is aligned. A text that would need more than `height` is set smaller.
    void setGrowing(bool growing, double height = TextRoom::endless);

    void setWidth(double width) override;
    void setHeight(double height) override;
    QRectF bounds() const override { return _box; }

    // Typing. An input field takes the keyboard when it is tapped; `allowed` lists the characters it accepts, all when
    // it is empty. A field of several lines with a maximum length accepts no more than its box shows. Without a maximum
    // it shows the last lines, and a window around it cuts off the others.
    void setInput(bool input) { _input = input; }
    bool input() const { return _input; }
    void setMaxLength(int length) { _maxLength = length; }
    int maxLength() const { return _maxLength; }
    void setAllowed(const QString& characters) { _allowed = characters; }
    const QString& allowed() const { return _allowed; }
    void type(const QString& text); // called with the whole text whenever the user has changed it
    void openKeyboard();

protected:
    void paint(const Canvas& canvas) const override;
    bool isTouchTarget() const override { return _input || DisplayObject::isTouchTarget(); }
    void leaveDisplay() override;

private:
    const QTextLayout& layout() const;
    void take(QString text);
    TextRoom room() const;
    void grow();
    void invalidate();
    double fitting() const; // the factor by which a line that is too long for the box is narrowed
    double heightAbove() const;
    QPointF textOrigin() const;
    QRectF areaOf(size_t picture) const;
    DrawnPicture render(size_t picture) const;

    QString _text;
    TextStyle _style;
    QRectF _box;
    QList<QTextLayout::FormatRange> _ranges;
    bool _sample = false;
    bool _growing = false;
    bool _input = false;
    int _maxLength = 0; // 0: no limit
    QString _allowed;
    double _growingHeight = TextRoom::endless;
    mutable std::unique_ptr<QTextLayout> _layout;
    mutable std::vector<KeptPicture> _pictures; // from the top down, each of a few lines
    mutable double _pictureScale = 0;
};
