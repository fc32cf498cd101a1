#include "social/AlertBox.h"

#include "runtime/Library.h"

static const SymbolClass<AlertBox> symbol("AlertBox");

namespace {

// Texts of the server can be long: they are set smaller until they fit.
void fit(TextField& field, double smallest)
{
    while (field.textHeight() > field.height() && field.style().size > smallest) {
        TextStyle style = field.style();
        style.size -= 1;
        field.setStyle(style);
    }
}

} // namespace

void AlertBox::show(const Alert& alert, const Handler<int>& onAnswer)
{
    constexpr double smallestText = 14;
    constexpr double middle = 276; // between the panel's upper edge and the buttons
    constexpr double longMessage = 160;
    constexpr double furtherRoom = 200; // which the frames for a long message have

    // A title that stands alone is the message.
    const bool isTitleAlone = alert.message.isEmpty();
    _titleTxt->setText(isTitleAlone ? QString() : alert.title);
    _messageTxt->setText(isTitleAlone ? alert.title : alert.message);
    const bool isLong = _messageTxt->textHeight() > longMessage;
    if (isLong) {
        _titleTxt->setY(_titleTxt->y() - furtherRoom / 2);
        _messageTxt->setY(_messageTxt->y() - furtherRoom / 2);
        _messageTxt->setHeight(_messageTxt->height() + furtherRoom);
    }
    if (isTitleAlone || alert.title.isEmpty())
        _messageTxt->setY(middle - _messageTxt->height() / 2);
    fit(*_titleTxt, smallestText);
    fit(*_messageTxt, smallestText);

    gotoAndStop((alert.button2.text.isEmpty() ? 1 : 2) + (isLong ? 2 : 0));
    _button1->txt->setText(alert.button1.text);
    _button2->txt->setText(alert.button2.text);
    _button1->onExecute({this, [onAnswer] { onAnswer(1); }});
    _button2->onExecute({this, [onAnswer] { onAnswer(2); }});
}
