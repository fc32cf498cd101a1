#include "classes/practice/sugoroku/Roulette.h"

#include "base/Lot.h"
#include "runtime/Library.h"
#include "runtime/Tween.h"
#include "sound/SocialSound.h"

static const SymbolClass<Roulette> symbol("Roulette");

namespace {

using Milliseconds = std::chrono::duration<double, std::milli>;

constexpr Milliseconds firstInterval = 20ms;
constexpr Milliseconds longestInterval = 450ms;
constexpr std::array randomFactors{1.8, 1.9, 2.0, 2.1};
constexpr double fixedFactor = 1.3;
constexpr int fixedCount = 24;
constexpr Seconds randomTumble = 0.43s; // the shortest roll
constexpr Seconds fixedTumble = 0.8s;
constexpr Seconds valueShown = 0.5s;

} // namespace

Roulette::Roulette()
{
    setTouchable(true, false); // a tap is pressed on one face and released on another
    atFrame(3, {this, &Roulette::rattle});
    atFrame(5, {this, &Roulette::rattle});
}

void Roulette::rattle()
{
    SocialSound::instance().onPlaySe("dice1");
}

void Roulette::onExecute(Handler<int> onReturn, std::optional<int> value)
{
    _onReturn = std::move(onReturn);
    _count = 1;
    SocialSound::instance().onPlaySe("dice2");
    if (value) {
        gotoAndPlay(*value);
        _timer = every(firstInterval, {this, [=, this] { onFixedTick(*value); }});
    } else {
        stop();
        _factor = randomFactors[size_t(drawLot(int(randomFactors.size())))];
        _timer = every(firstInterval, {this, &Roulette::onRandomTick});
    }
    tumble(value ? fixedTumble : randomTumble);
}

// Up into the air, twice around, and back onto its place.
void Roulette::tumble(Seconds time)
{
    setRotation(720);
    tween(this, time, {.rotation = 0, .ease = Ease::SineOut});
    tween(this, time, {.x = 0, .y = 0, .ease = Ease::Linear, .through = {{-40, -260}, {-170, -200}}});
}

void Roulette::onRandomTick()
{
    turnOn();
    _timer->setInterval(firstInterval + Milliseconds(_count));
    _count *= _factor;
    if (firstInterval + Milliseconds(_count) > longestInterval)
        rest(currentFrame());
}

void Roulette::onFixedTick(int value)
{
    if (++_count >= fixedCount)
        return rest(value);
    turnOn();
    _timer->setInterval(firstInterval + Milliseconds(fixedFactor * _count));
}

void Roulette::rest(int value)
{
    _timer->stop();
    gotoAndStop(value);
    const Ref<Clip> number = create("PracticeValueMc");
    number->part<TextField>("mc.txt").setText(value);
    addChild(number);
    after(valueShown, {this, [=, this] { _onReturn(value); }});
}
