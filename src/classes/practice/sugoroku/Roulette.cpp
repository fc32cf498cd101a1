#include "classes/practice/sugoroku/Roulette.h"

#include "base/Lot.h"
#include "runtime/Library.h"
#include "runtime/Tween.h"
#include "sound/SocialSound.h"

#include <numeric>

static const SymbolClass<Roulette> symbol("Roulette");

namespace {

using Milliseconds = std::chrono::duration<double, std::milli>;

constexpr Milliseconds firstInterval = 20ms;
constexpr Seconds valueShown = 0.5s;

// How long each face but the last one is shown. The faces change more and more slowly.
std::vector<Seconds> randomRoll()
{
    constexpr Milliseconds longest = 450ms;
    constexpr std::array factors{1.8, 1.9, 2.0, 2.1};
    const double factor = factors[size_t(drawLot(int(factors.size())))];
    std::vector<Seconds> intervals{firstInterval};
    for (double more = 1; firstInterval + Milliseconds(more * factor) <= longest; more *= factor)
        intervals.push_back(firstInterval + Milliseconds(more));
    return intervals;
}

std::vector<Seconds> fixedRoll()
{
    constexpr int faces = 23;
    constexpr Milliseconds more = 1.3ms;
    std::vector<Seconds> intervals{firstInterval};
    for (int face = 2; face <= faces; ++face)
        intervals.push_back(firstInterval + more * face);
    return intervals;
}

} // namespace

Roulette::Roulette()
{
    setTouchable(true, false); // the face may change during a tap, so the die itself is hit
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
    SocialSound::instance().onPlaySe("dice2");
    value ? gotoAndPlay(*value) : stop();
    _intervals = value ? fixedRoll() : randomRoll();
    _turns = 0;
    _timer = every(firstInterval, {this, [=, this] { onTick(value); }});
    tumble(std::accumulate(_intervals.begin(), _intervals.end(), Seconds(0)));
}

// Throws the die into the air, where it turns twice, and back to its place, where it shows its last face.
void Roulette::tumble(Seconds time)
{
    setRotation(720);
    tween(this, time, {.rotation = 0, .ease = Ease::SineOut});
    tween(this, time, {.x = 0, .y = 0, .ease = Ease::Linear, .through = {{-40, -260}, {-170, -200}}});
}

void Roulette::onTick(std::optional<int> value)
{
    const int next = currentFrame() % faces + 1;
    if (++_turns == _intervals.size())
        return rest(value.value_or(next));
    gotoAndStop(next);
    _timer->setInterval(_intervals[_turns]);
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
