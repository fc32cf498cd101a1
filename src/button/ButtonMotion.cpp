#include "button/ButtonMotion.h"

#include "runtime/Library.h"
#include "runtime/Runtime.h"
#include "sound/SocialSound.h"

#include <cmath>

static const SymbolClass<ButtonMotion> symbol("ButtonMotion");

namespace {

constexpr Seconds actionDelay = 0.1s;
constexpr double swollenScale = 1.1;
constexpr double largeSize = 200; // a larger side swells by a fixed length, because 10% would be a jump
constexpr double largeSwelling = 20;

unsigned timesCovered = 0; // how often something has covered the stage

void actUnlessCovered(const Handler<>& action, bool isOnStage, unsigned coveredAtTap)
{
    if (!isOnStage || timesCovered == coveredAtTap)
        action();
}

} // namespace

struct ButtonMotion::Reflexes : Object {
    explicit Reflexes(ButtonMotion* button) : button(button) {}

    void onMousedown(const Event& press) { button->onMousedown(press); }
    void onMouseup() { button->onMouseup(); }
    void onTap(const Event& tap) { button->onTap(tap); }
    void rearm() { button->_click = button->onDisplay(); }

    ButtonMotion* const button;
};

ButtonMotion::ButtonMotion(const char* pressSound, const char* releaseSound)
    : _pressSound(pressSound),
      _releaseSound(releaseSound),
      _reflexes(make<Reflexes>(this))
{
}

ButtonMotion::~ButtonMotion() = default;

void ButtonMotion::onExecute(Handler<> action, TapLimit limit)
{
    _action = std::move(action);
    _limit = limit;
    on(Event::Tap, {_reflexes.get(), &Reflexes::onTap});
}

void ButtonMotion::onExecuteEvent(Handler<> callBack)
{
    if (!_click || !callBack)
        return;
    _click = false;
    Container* const stage = Runtime::instance().stage; // outlives the button, whose action runs even if it is gone
    const bool isOnStage = stage->contains(this);
    const unsigned covered = timesCovered;
    after(actionDelay, {stage, [=] { actUnlessCovered(callBack, isOnStage, covered); }});
    after(actionDelay, {_reflexes.get(), &Reflexes::rearm});
}

void ButtonMotion::dropPendingActions()
{
    ++timesCovered;
}

void ButtonMotion::enterDisplay()
{
    if (!_removed) {
        _click = true;
        on(Event::Press, {_reflexes.get(), &Reflexes::onMousedown});
    }
    Clip::enterDisplay();
}

void ButtonMotion::leaveDisplay()
{
    _click = false;
    off(Event::Press, {_reflexes.get(), &Reflexes::onMousedown});
    if (_pressed) { // it will not receive the release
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
    Runtime::instance().stage->on(Event::Release, {_reflexes.get(), &Reflexes::onMouseup});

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
    Runtime::instance().stage->off(Event::Release, {_reflexes.get(), &Reflexes::onMouseup});
}

void ButtonMotion::onTap(const Event& tap)
{
    const QPointF way = tap.position - _pressedAt;
    if (std::abs(way.x()) < _limit.x && std::abs(way.y()) < _limit.y)
        onExecuteEvent(_action);
}
