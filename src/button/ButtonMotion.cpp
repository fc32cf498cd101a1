#include "button/ButtonMotion.h"

#include "runtime/Library.h"
#include "runtime/Runtime.h"
#include "sound/SocialSound.h"

#include <cmath>

namespace {

const SymbolClass<ButtonMotion> symbol("ButtonMotion");

constexpr Seconds actionDelay = 0.1s;
constexpr double swollenScale = 1.1;
constexpr double largeSize = 200; // a larger side swells by units, or it would jump
constexpr double largeSwelling = 20;

} // namespace

void ButtonMotion::onExecute(Handler<> action, TapLimit limit)
{
    _action = std::move(action);
    _limit = limit;
    on(Event::Tap, {this, &ButtonMotion::onTap});
}

void ButtonMotion::onExecuteEvent(Handler<> callBack)
{
    if (!_click || !callBack)
        return;
    _click = false;
    after(actionDelay, std::move(callBack)); // runs even if the button is gone by then
    after(actionDelay, {this, [this] { _click = onDisplay(); }});
}

void ButtonMotion::enterDisplay()
{
    if (!_removed) {
        _click = true;
        on(Event::Press, {this, &ButtonMotion::onMousedown});
    }
    Clip::enterDisplay();
}

void ButtonMotion::leaveDisplay()
{
    _click = false;
    off(Event::Press, {this, &ButtonMotion::onMousedown});
    if (_pressed) { // it will not hear of the release
        stopWatchingRelease();
        setScale(1);
    }
    Clip::leaveDisplay();
}

void ButtonMotion::onMousedown(const Event& press)
{
    SocialSound::instance().onPlaySe(_pressSound);
    _pressed = true;
    _pressedAt = press.position;
    Runtime::instance().stage->on(Event::Release, {this, &ButtonMotion::onMouseup});

    stopTweens(this);
    if (width() > largeSize)
        setWidth(width() + largeSwelling);
    else
        setScaleX(swollenScale);
    if (height() > largeSize)
        setHeight(height() + largeSwelling);
    else
        setScaleY(swollenScale);
}

void ButtonMotion::onMouseup()
{
    stopWatchingRelease();
    tween(this, 0.8s, {.scale = 1, .ease = Ease::ElasticOut});
    SocialSound::instance().onPlaySe(_releaseSound);
}

void ButtonMotion::stopWatchingRelease()
{
    _pressed = false;
    Runtime::instance().stage->off(Event::Release, {this, &ButtonMotion::onMouseup});
}

void ButtonMotion::onTap(const Event& tap)
{
    const QPointF way = tap.position - _pressedAt;
    if (std::abs(way.x()) < _limit.x && std::abs(way.y()) < _limit.y)
        onExecuteEvent(_action);
}
