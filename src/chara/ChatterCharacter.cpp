#include "chara/ChatterCharacter.h"

#include "runtime/Library.h"
#include "runtime/Runtime.h"
#include "sound/SocialSound.h"

namespace {

const SymbolClass<ChatterCharacter> symbol("ChatterCharacter");

constexpr Seconds tick = 40ms;
constexpr Seconds fastTick = 10ms; // with two characters, and a sound at every second one

} // namespace

void ChatterCharacter::onSpeak(const QString& str)
{
    completeSpeak();
    if (!onDisplay())
        return;
    _speech = str;
    _typed = 0;
    _ticks = 0;
    _fast = false;
    _start = Runtime::instance().clock.now();
    txt->setText({});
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
    if (Runtime::instance().overlay->childCount() > 0) // a question that the user must answer first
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
    if (_typed == _speech.size())
        return;
    ++_typed;
    const bool halfCharacter = _speech[_typed - 1].isHighSurrogate(); // the other half comes with the next step
    txt->setText(_speech.left(halfCharacter ? _typed - 1 : _typed));
    if (_typed == _speech.size())
        completeSpeak();
}

void ChatterCharacter::sayRest()
{
    if (!_speakTimer)
        return;
    txt->setText(_speech);
    completeSpeak();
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
