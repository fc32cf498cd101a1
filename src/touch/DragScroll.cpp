#include "touch/DragScroll.h"

#include "runtime/Runtime.h"

#include <algorithm>
#include <cmath>

namespace {

constexpr double dragThreshold = 50; // for the sum of the finger's offsets from the press, one for each move
constexpr double glideFrames = 3;    // a glide is this many times as long as the way in the last frame
constexpr Seconds glideTime = 1.2s;
constexpr Seconds wheelTime = 0.2s;
constexpr double markMargin = 10;

DisplayObject& stage()
{
    return *Runtime::instance().stage;
}

} // namespace

QRectF DragScroll::upAndDown(double overflow)
{
    const double way = std::max(overflow, 0.0);
    return {0, -way, 0, way};
}

DragScroll::DragScroll(
    DisplayObject* target, const QRectF& bounds, DisplayObject* markBefore, DisplayObject* markAfter, Handler<> onMoved)
    : _target(target),
      _markBefore(markBefore),
      _markAfter(markAfter),
      _onMoved(std::move(onMoved)),
      _bounds(bounds)
{
    for (DisplayObject* mark : {markBefore, markAfter}) {
        if (mark)
            mark->setTouchable(false);
    }
    target->on(Event::Press, {this, &DragScroll::onPress});
    target->on(Event::Wheel, {this, &DragScroll::onWheel});
    target->on(Event::Frame, {this, &DragScroll::onFrame});
    showMarks();
}

DragScroll::~DragScroll()
{
    if (!_target)
        return;
    stopTweens(_target);
    _target->stopDrag();
}

void DragScroll::setBounds(const QRectF& bounds)
{
    if (!_target)
        return;
    _bounds = bounds;
    stayWithinBounds();
    if (_state == State::Dragging)
        _target->startDrag(_bounds);
    showMarks();
}

void DragScroll::onPress(const Event& press)
{
    _pressedAt = press.position;
    _offsets = {};
    stage().on(Event::Move, {this, &DragScroll::onMove});
    stage().on(Event::Release, {this, &DragScroll::onRelease});
}

void DragScroll::onMove(const Event& move)
{
    _offsets += move.position - _pressedAt;
    if (_target && std::max(std::abs(_offsets.x()), std::abs(_offsets.y())) > dragThreshold)
        drag();
}

void DragScroll::drag()
{
    stage().off(Event::Move, {this, &DragScroll::onMove});
    stopTweens(_target);
    _state = State::Dragging;
    _frames = 0;
    _placeBefore = place();
    _target->startDrag(_bounds);
}

void DragScroll::onRelease()
{
    stage().off(Event::Move, {this, &DragScroll::onMove});
    stage().off(Event::Release, {this, &DragScroll::onRelease});
    if (!_target || _state != State::Dragging)
        return;
    _target->stopDrag();
    if (_frames <= 1)
        _way = place() - _placeBefore;
    const QPointF end = place() + glideFrames * _way;
    _state = State::Gliding;
    tween(_target, glideTime, {.x = end.x(), .y = end.y(), .ease = Ease::ExpoOut}, {this, &DragScroll::onRest});
}

// Adds up further turns of the wheel. Most wheels only turn up and down, so content that moves sideways follows that
// too.
void DragScroll::onWheel(const Event& wheel)
{
    if (!_target || _state == State::Dragging)
        return;
    const bool isSideways = _bounds.height() == 0;
    const QPointF way = isSideways ? QPointF(wheel.way.x() + wheel.way.y(), 0) : wheel.way;
    const QPointF from = _state == State::Wheeling ? _end : place();
    stopTweens(_target);
    _state = State::Wheeling;
    _end = nearestWithin(_bounds, from - way);
    tween(_target, wheelTime, {.x = _end.x(), .y = _end.y(), .ease = Ease::ExpoOut}, {this, &DragScroll::onRest});
}

void DragScroll::onFrame()
{
    if (_state == State::Dragging) {
        _way = place() - std::exchange(_placeBefore, place());
        ++_frames;
    } else if (_state == State::Gliding) {
        stayWithinBounds();
    }
    if (place() == _placeShown)
        return;
    showMarks();
    _onMoved();
}

void DragScroll::onRest()
{
    stayWithinBounds();
    _state = State::Resting;
}

void DragScroll::stayWithinBounds()
{
    const QPointF there = nearestWithin(_bounds, place());
    _target->setPosition(there.x(), there.y());
}

void DragScroll::showMarks()
{
    _placeShown = place();
    const QPointF before = _bounds.bottomRight() - place();
    const QPointF after = place() - _bounds.topLeft();
    if (_markBefore)
        _markBefore->setVisible(std::max(before.x(), before.y()) >= markMargin);
    if (_markAfter)
        _markAfter->setVisible(std::max(after.x(), after.y()) >= markMargin);
}
