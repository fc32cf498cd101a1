#include "touch/MyTouchEvent.h"

#include "runtime/Runtime.h"

#include <algorithm>
#include <cmath>

namespace {

constexpr double dragThreshold = 50; // of the pointer's offsets from the press, summed up move by move
constexpr double glideFrames = 3;    // how many of its last frames' ways the content still goes
constexpr Seconds glideTime = 1.2s;
constexpr double markMargin = 10;

class Scroll : public Object {
public:
    Scroll(DisplayObject* target, const QRectF& bounds, DisplayObject* markBefore, DisplayObject* markAfter)
        : _target(target),
          _bounds(bounds),
          _markBefore(markBefore),
          _markAfter(markAfter)
    {
        for (DisplayObject* mark : {markBefore, markAfter}) {
            if (mark)
                mark->setTouchable(false);
        }
        target->on(Event::Press, {this, &Scroll::onPress});
        target->on(Event::Frame, {this, &Scroll::onFrame});
        showMarks();
    }

    // All its handlers end with the object itself.
    void stop()
    {
        if (!_target)
            return;
        stopTweens(_target);
        _target->stopDrag();
    }

private:
    static DisplayObject& stage() { return *Runtime::instance().stage; }
    QPointF place() const { return {_target->x(), _target->y()}; }

    void onPress(const Event& press)
    {
        _pressedAt = press.position;
        _offsets = {};
        stage().on(Event::Move, {this, &Scroll::onMove});
        stage().on(Event::Release, {this, &Scroll::onRelease});
    }

    void onMove(const Event& move)
    {
        _offsets += move.position - _pressedAt;
        if (_target && std::max(std::abs(_offsets.x()), std::abs(_offsets.y())) > dragThreshold)
            drag();
    }

    void drag()
    {
        stage().off(Event::Move, {this, &Scroll::onMove});
        stopTweens(_target);
        _state = State::Dragging;
        _frames = 0;
        _placeBefore = place();
        _target->startDrag(_bounds);
    }

    void onRelease()
    {
        stage().off(Event::Move, {this, &Scroll::onMove});
        stage().off(Event::Release, {this, &Scroll::onRelease});
        if (!_target || _state != State::Dragging)
            return;
        _target->stopDrag();
        if (_frames <= 1)
            _way = place() - _placeBefore;
        const QPointF end = place() + glideFrames * _way;
        _state = State::Gliding;
        tween(_target, glideTime, {.x = end.x(), .y = end.y(), .ease = Ease::ExpoOut}, {this, &Scroll::onRest});
    }

    void onFrame()
    {
        if (_state == State::Dragging) {
            _way = place() - std::exchange(_placeBefore, place());
            ++_frames;
        } else if (_state == State::Gliding) {
            stayWithinBounds();
        }
        showMarks();
    }

    void onRest()
    {
        stayWithinBounds();
        _state = State::Resting;
    }

    void stayWithinBounds()
    {
        _target->setPosition(std::max(_bounds.left(), std::min(_target->x(), _bounds.right())),
            std::max(_bounds.top(), std::min(_target->y(), _bounds.bottom())));
    }

    void showMarks()
    {
        const QPointF before = _bounds.bottomRight() - place();
        const QPointF after = place() - _bounds.topLeft();
        if (_markBefore)
            _markBefore->setVisible(std::max(before.x(), before.y()) >= markMargin);
        if (_markAfter)
            _markAfter->setVisible(std::max(after.x(), after.y()) >= markMargin);
    }

    enum class State { Resting, Dragging, Gliding };

    const Weak<DisplayObject> _target;
    const QRectF _bounds;
    const Weak<DisplayObject> _markBefore;
    const Weak<DisplayObject> _markAfter;

    State _state = State::Resting;
    QPointF _pressedAt;
    QPointF _offsets;
    QPointF _placeBefore; // at the last frame
    QPointF _way;         // during the last frame
    int _frames = 0;      // of the drag
};

Ref<Scroll> bound;

} // namespace

void MyTouchEvent::TouchScroll(DisplayObject* target, double overflow, DisplayObject* upMark, DisplayObject* downMark)
{
    const double way = std::max(overflow, 0.0);
    TouchScroll(target, QRectF(0, -way, 0, way), upMark, downMark);
}

void MyTouchEvent::TouchScroll(
    DisplayObject* target, const QRectF& rect, DisplayObject* markBefore, DisplayObject* markAfter)
{
    removeTouchScroll();
    bound = make<Scroll>(target, rect, markBefore, markAfter);
}

void MyTouchEvent::removeTouchScroll()
{
    if (const Ref<Scroll> last = std::exchange(bound, nullptr))
        last->stop();
}
