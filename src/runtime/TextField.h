// A box of plain text, to read or to type into.
//
// Width and height are those of the box. A text that is too long for it is set smaller, a single line narrower, and
// ends with "…" where it would not be legible any more. Positions in the text count 16-bit units, as QString does.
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
    void setText(T fraction) = delete;      // would show all its digits: write it out
    void markAsSample() { _sample = true; } // the text only holds the place of the one that code will set
    bool showsSample() const { return _sample && !_text.isEmpty(); }

    const TextStyle& style() const { return _style; }
    void setStyle(const TextStyle& style);                // also for texts set later
    void setColor(const QColor& color);                   // of the whole text and of those set later
    void setColor(const QColor& color, int from, int to); // of a range up to but not with `to`, until the text changes
    void setUnderline(int from, int to);

    // Of the text alone, final as soon as it is set.
    double textWidth() const { return widthOfLines(layout()); }
    double textHeight() const;
    qsizetype shownLength() const { return layout().text().size(); } // up to "…"
    bool fits() const;                                               // nothing had to be set smaller or left out

    // The box follows the text: its height when the text is wrapped, else its width, away from the side it is aligned
    // to. Before it grows higher than `height`, the text is set smaller.
    void setGrowing(bool growing, double height = TextRoom::endless);

    void setWidth(double width) override;
    void setHeight(double height) override;
    QRectF bounds() const override { return _box; }

    // Typing. An input field takes the keyboard when it is tapped; `allowed` lists the characters it accepts, all when
    // it is empty. Of several lines, one with a greatest length takes no more than its box shows; one without
    // shows the last ones, and a window around it cuts off the others.
    void setInput(bool input) { _input = input; }
    bool input() const { return _input; }
    void setMaxLength(int length) { _maxLength = length; }
    int maxLength() const { return _maxLength; }
    void setAllowed(const QString& characters) { _allowed = characters; }
    const QString& allowed() const { return _allowed; }
    void type(const QString& text); // what the user has made of the text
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
    double fitting() const; // how much narrower a line is drawn that is too long for the box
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
