#include "runtime/Pointer.h"

#include "runtime/Container.h"
#include "runtime/Runtime.h"
#include "runtime/TextField.h"

#include <algorithm>

namespace {

constexpr std::chrono::nanoseconds doubleTap = 400ms;
constexpr std::chrono::nanoseconds untilSeen = 1s;

// Whether two touches are meant for the same place: no finger hits one exactly.
bool isOnePlace(QPointF a, QPointF b)
{
    return QLineF(a, b).length() < 40;
}

// Sends the event to the stage too, even if a dialog lies over it: drags listen there, and an object that was pressed
// before the dialog came up waits for the release.
void tellStageToo(const Event& event)
{
    event.target->dispatchUpwards(event);
    if (const Ref<Container> stage = Runtime::instance().stage; !stage->contains(event.target))
        stage->dispatch(event);
}

} // namespace

QPointF nearestWithin(const QRectF& bounds, QPointF place)
{
    return {std::max(bounds.left(), std::min(place.x(), bounds.right())),
        std::max(bounds.top(), std::min(place.y(), bounds.bottom()))};
}

void Pointer::press(QPointF position)
{
    if (_down) // a second finger, or a release that got lost
        release(_position);
    if (!heeds(position))
        return;
    _position = position;
    _moved.reset();
    _down = true;
    _pressed = reached(position);
    _tapped = position;
    _tappedControl = controlAt(position);
    _tapTime = Runtime::instance().clock.now();
    if (const TextField* const field = dynamic_cast<TextField*>(_pressed.get()); !field || !field->input())
        Runtime::instance().closeKeyboard(nullptr);
    _pressed->dispatchUpwards({Event::Press, _pressed, nullptr, _position});
}

bool Pointer::heeds(QPointF position) const
{
    if (!_tapped || !isOnePlace(position, *_tapped) || controlAt(*_tapped) == _tappedControl)
        return true;
    const Clip* const control = dynamic_cast<const Clip*>(controlAt(position));
    return Runtime::instance().clock.now() - _tapTime >= (control && control->decides() ? untilSeen : doubleTap);
}

void Pointer::uncover()
{
    _tapTime = std::max(_tapTime, Runtime::instance().clock.now() - untilSeen / 2);
}

void Pointer::move(QPointF position)
{
    if (_down)
        _moved = position;
}

void Pointer::release(QPointF position)
{
    if (!_down)
        return;
    move(position);
    runFrame();
    _down = false;
    if (!isOnePlace(position, *_tapped))
        _tapped.reset();
    const Ref<DisplayObject> releasedOn = reached(position);
    tellStageToo({Event::Release, releasedOn, nullptr, _position});
    _dragged = nullptr;
    tellTap(std::exchange(_pressed, nullptr), releasedOn);
}

void Pointer::wheel(QPointF position, QPointF way)
{
    if (_down)
        return;
    Ref<DisplayObject> object = reached(position);
    while (object && !object->listensTo(Event::Wheel))
        object = object->parent();
    if (object)
        object->dispatch({Event::Wheel, object, nullptr, position, way});
}

void Pointer::runFrame()
{
    const std::optional<QPointF> moved = std::exchange(_moved, std::nullopt);
    if (!moved || *moved == _position)
        return;
    _position = *moved;
    drag();
    const Ref<DisplayObject> target = reached(_position);
    tellStageToo({Event::Move, target, nullptr, _position});
}

void Pointer::startDrag(DisplayObject* object, const QRectF& within)
{
    _dragged = object;
    _within = within;
    const QPointF finger = object->parent() ? object->parent()->fromStage(_position) : _position;
    _grip = QPointF(object->x(), object->y()) - finger;
}

void Pointer::stopDrag(const DisplayObject* object)
{
    if (_dragged == object)
        _dragged = nullptr;
}

Ref<DisplayObject> Pointer::reached(QPointF position) const
{
    const Runtime& runtime = Runtime::instance();
    for (const Ref<Container>& root : {runtime.overlay, runtime.stage}) {
        if (DisplayObject* const object = root->hit(position))
            return object;
    }
    return runtime.stage.get();
}

DisplayObject* Pointer::controlAt(QPointF position) const
{
    DisplayObject* control = reached(position);
    while (control->parent() && !control->listensTo(Event::Tap) && !control->listensTo(Event::Press))
        control = control->parent();
    return control;
}

// A finger that slips from a button's caption to its background has still tapped the button.
void Pointer::tellTap(const Ref<DisplayObject>& pressed, const Ref<DisplayObject>& released) const
{
    if (!pressed->onDisplay())
        return;
    DisplayObject* tapped = pressed;
    if (pressed != released) {
        while (tapped && !(tapped->contains(released) && tapped->listensTo(Event::Tap)))
            tapped = tapped->parent();
        if (!tapped || !tapped->parent()) // the stage is not a button
            return;
    }
    const Ref<DisplayObject> alive(tapped);
    tapped->dispatchUpwards({Event::Tap, tapped, nullptr, _position});
    if (TextField* const field = dynamic_cast<TextField*>(tapped); field && field->input())
        field->openKeyboard();
}

void Pointer::drag()
{
    if (!_dragged)
        return;
    const QPointF finger = _dragged->parent() ? _dragged->parent()->fromStage(_position) : _position;
    const QPointF place = nearestWithin(_within, finger + _grip);
    _dragged->setPosition(place.x(), place.y());
}
