#include "runtime/Pointer.h"

#include "runtime/Container.h"
#include "runtime/Runtime.h"
#include "runtime/TextField.h"

#include <algorithm>

namespace {

// The object, or the nearest above it, that answers the finger; or else its root.
DisplayObject* controlOf(DisplayObject* object)
{
    while (object->parent() && !object->listensTo(Event::Tap) && !object->listensTo(Event::Press))
        object = object->parent();
    return object;
}

// The stage hears it also where a dialog lies over it: it is there that a drag listens, and what was pressed before the
// dialog came up waits for the release.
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
    _lastPress = Runtime::instance().clock.now();
    _position = position;
    _moved.reset();
    _down = true;
    _pressed = reached(position);
    _lastControl = controlOf(_pressed);
    if (const TextField* const field = dynamic_cast<TextField*>(_pressed.get()); !field || !field->input())
        Runtime::instance().closeKeyboard(nullptr);
    _pressed->dispatchUpwards({Event::Press, _pressed, nullptr, _position});
}

void Pointer::pressAgain(QPointF position)
{
    if (_lastControl == controlOf(reached(position)))
        press(position);
}

bool Pointer::heeds(QPointF position) const
{
    constexpr Seconds untilSeen = 1.5s;
    constexpr double samePlace = 40; // no finger meets it exactly
    const bool tapsOn
        = Runtime::instance().clock.now() - _lastPress < untilSeen && QLineF(_position, position).length() < samePlace;
    const DisplayObject* const control = controlOf(reached(position));
    const Clip* const clip = dynamic_cast<const Clip*>(control);
    return !tapsOn || control == _lastControl || !clip || !clip->decides();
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

// A finger that slips from a button's caption to its background has still tapped the button.
void Pointer::tellTap(const Ref<DisplayObject>& pressed, const Ref<DisplayObject>& released) const
{
    if (!pressed->onDisplay())
        return;
    DisplayObject* tapped = pressed;
    if (pressed != released) {
        while (tapped && !(tapped->contains(released) && tapped->listensTo(Event::Tap)))
            tapped = tapped->parent();
        if (!tapped || !tapped->parent()) // the stage is no button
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
