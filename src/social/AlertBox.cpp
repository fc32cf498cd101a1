#include "social/AlertBox.h"

#include "runtime/Drawing.h"
#include "runtime/Library.h"
#include "runtime/Runtime.h"
#include "runtime/Tween.h"
#include "social/ScreenServices.h"
#include "social/SocialInfo.h"

#include <algorithm>
#include <cmath>

static const SymbolClass<AlertBox> symbol("AlertBox");

namespace {

constexpr int tellingFrame = 1;
constexpr int askingFrame = 2;
constexpr int forGoodFrame = 3;
constexpr double narrowestPanel = 580;
constexpr double sideRoom = 44;   // beside the message, the title bar, and the title in its bar
constexpr double headRoom = 66;   // from the panel's upper edge to the message
constexpr double footRoom = 152;  // from the message to the lower edge
constexpr double buttonRise = 66; // above the lower edge
constexpr double titleBarHeight = 70;
constexpr double titleBarRise = 34; // above the upper edge

// The width grows in steps, because the panel is cached as one picture per size.
double widthAround(double content)
{
    constexpr double step = 20;
    return std::ceil((content + 2 * sideRoom) / step) * step;
}

// How far to move the dialog, so that its buttons are not under the finger. Always upwards: below them may be an ad.
double wayFromFinger(double buttons)
{
    constexpr double reach = 50;
    constexpr double room = 60;
    const double finger = Runtime::instance().pointer.position().y();
    return std::abs(finger - buttons) < reach ? std::round(finger - room - buttons) : 0;
}

void stretch(Clip& part, double top, QSizeF size)
{
    static_cast<Drawing*>(part.childAt(0))->stretch(size);
    part.setPosition((stageWidth - size.width()) / 2, top);
}

// A short message is centred, a long one aligned left.
void alignLines(TextField& message)
{
    constexpr double highestHeadline = 170;
    if (message.textHeight() <= highestHeadline)
        return;
    TextStyle style = message.style();
    style.align = TextStyle::Align::Left;
    style.weight = 500;
    message.setStyle(style);
    message.setX((message.width() - message.textWidth()) / 2);
}

} // namespace

void askForGood(const QString& question, Handler<> onYes)
{
    SocialInfo::instance().screen().alert(
        {.message = question, .button1 = {"はい", std::move(onYes)}, .button2 = {"いいえ", {}}, .forGood = true});
}

void AlertBox::show(const Alert& alert, const Handler<int>& onAnswer)
{
    const int frame = alert.button2.text.isEmpty() ? tellingFrame : alert.forGood ? forGoodFrame : askingFrame;
    gotoAndStop(frame);
    _badge->gotoAndStop(std::min(frame, askingFrame));
    _button1->gotoAndStop(frame);

    // Without a message, the title is shown as the message.
    const bool isTitleAlone = alert.message.isEmpty();
    _titleTxt->setText(isTitleAlone ? QString() : alert.title);
    _messageTxt->setGrowing(true, _messageBox->window().height());
    _messageTxt->setText(isTitleAlone ? alert.title : alert.message);
    alignLines(*_messageTxt);
    _messageBox->scroll();
    _wantsTap = alert.forGood || alert.byThought;
    layOut(alert.byThought);

    _button1->txt->setText(alert.button1.text);
    _button2->txt->setText(alert.button2.text);
    _button1->onExecute({this, [onAnswer] { onAnswer(1); }});
    _button2->onExecute({this, [onAnswer] { onAnswer(2); }});
    grow();
}

void AlertBox::grow()
{
    constexpr double small = 0.94;
    setScale(small);
    setPosition(stageWidth * (1 - small) / 2, stageHeight * (1 - small) / 2);
    tween(this, 0.1s, {.x = 0, .y = 0, .scale = 1, .ease = Ease::BackOut});
}

void AlertBox::answer(bool agrees)
{
    if (agrees && _wantsTap)
        return;
    ButtonMotion& button = agrees || currentFrame() == tellingFrame ? *_button1 : *_button2;
    button.dispatch({Event::Tap, &button});
}

void AlertBox::layOut(bool besideFinger)
{
    const double messageHeight = std::min(std::ceil(_messageTxt->height()), _messageBox->window().height());
    const double barWidth = widthAround(std::min(_titleTxt->textWidth(), _titleTxt->width()));
    const double width = std::max(narrowestPanel, widthAround(std::max(barWidth, _messageTxt->textWidth())));
    const double height = headRoom + messageHeight + footRoom;
    double top = std::round((stageHeight - height + titleBarRise) / 2);
    if (besideFinger)
        top += wayFromFinger(top + height - buttonRise);

    stretch(*_panel, top, {width, height});
    stretch(*_titleBar, top - titleBarRise, {barWidth, titleBarHeight});
    _titleBar->setVisible(!_titleTxt->text().isEmpty());
    _titleTxt->setY(top - _titleTxt->height() / 2 - 1);
    _badge->setVisible(!_titleBar->visible());
    _badge->setY(top);
    _message->setY(top + headRoom);
    _button1->setY(top + height - buttonRise);
    _button2->setY(_button1->y());
}
