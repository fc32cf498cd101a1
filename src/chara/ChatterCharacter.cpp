#include "chara/ChatterCharacter.h"

#include "qn/ui/ScrollBox.h"
#include "runtime/Library.h"
#include "runtime/Runtime.h"
#include "sound/SocialSound.h"

#include <algorithm>

static const SymbolClass<ChatterCharacter> symbol("ChatterCharacter");

namespace {

constexpr Seconds tick = 40ms;
constexpr Seconds fastTick = 10ms; // types two characters; only every second tick has a sound

// Whether a dialog is open. One that is fading out no longer takes touches, and does not count.
bool isQuestionOpen()
{
    const Container& overlay = *Runtime::instance().overlay;
    for (int i = 0; i < overlay.childCount(); ++i) {
        if (overlay.childAt(i)->touchable())
            return true;
    }
    return false;
}

} // namespace

ChatterCharacter::ChatterCharacter()
{
    mouth->stop();
    if (const ScrollBox* const speech = find<ScrollBox>("speech"))
        txt->setGrowing(true, speech->window().height());
}

void ChatterCharacter::onSpeak(const QString& str, Mood mood)
{
    completeSpeak();
    if (!onDisplay())
        return;
    gotoAndStop(mood);
    _speech = str;
    _typed = 0;
    _ticks = 0;
    _fast = false;
    _start = Runtime::instance().clock.now();
    showSaid();
    if (ScrollBox* const speech = find<ScrollBox>("speech")) {
        txt->setY(std::max(0.0, (speech->window().height() - txt->textHeight()) / 2));
        speech->scroll();
    }
    if (str.isEmpty())
        return;
    mouth->play();
    _speakTimer = every(tick, {this, &ChatterCharacter::timerSpeak});
    _speaking.emplace_back(this);
    Runtime::instance().stage->on(Event::Tap, {this, &ChatterCharacter::onTapStage});
}

void ChatterCharacter::onStageCovered()
{
    for (const Weak<ChatterCharacter>& figure : std::exchange(_speaking, {})) {
        if (figure)
            figure->sayRest();
    }
}

void ChatterCharacter::leaveDisplay()
{
    sayRest();
    Clip::leaveDisplay();
}

bool ChatterCharacter::isHidden() const
{
    if (isQuestionOpen())
        return true;
    const DisplayObject* object = this;
    while (object && object->visible())
        object = object->parent();
    return object;
}

void ChatterCharacter::timerSpeak()
{
    if (isHidden())
        return sayRest();
    ++_ticks;
    updateSpeak();
    if (_fast)
        updateSpeak();
    if (!_fast || _ticks % 2 == 0)
        SocialSound::instance().onPlaySe("talk");
}

void ChatterCharacter::updateSpeak()
{
    if (!_speakTimer)
        return;
    ++_typed;
    showSaid();
    if (_typed >= txt->shownLength())
        completeSpeak();
}

void ChatterCharacter::sayRest()
{
    if (!_speakTimer)
        return;
    _typed = _speech.size();
    showSaid();
    completeSpeak();
}

QString ChatterCharacter::said() const
{
    const bool halfCharacter = _typed > 0 && _speech[_typed - 1].isHighSurrogate(); // the other half comes next
    return _speech.left(halfCharacter ? _typed - 1 : _typed);
}

// The rest of the line is there from the start, but transparent: so neither the line breaks nor the size of the letters
// change while the figure speaks.
void ChatterCharacter::showSaid()
{
    txt->setText(_speech);
    txt->setColor(Qt::transparent, int(said().size()), int(_speech.size()));
}

void ChatterCharacter::completeSpeak()
{
    if (!_speakTimer)
        return;
    std::erase_if(_speaking, [this](const Weak<ChatterCharacter>& figure) { return !figure || figure.get() == this; });
    _speakTimer->stop();
    _speakTimer = nullptr;
    mouth->gotoAndStop(1);
    Runtime::instance().stage->off(Event::Tap, {this, &ChatterCharacter::onTapStage});
}

void ChatterCharacter::onTapStage()
{
    const bool isTheTapThatMadeItSpeak = Runtime::instance().clock.now() == _start;
    if (_fast || isTheTapThatMadeItSpeak)
        return;
    _fast = true;
    _speakTimer->setInterval(fastTick);
}
