// Turns touches of the stage into events for display objects, and moves the object that is being dragged.
#pragma once

#include "runtime/Clock.h"
#include "runtime/DisplayObject.h"

#include <optional>

QPointF nearestWithin(const QRectF& bounds, QPointF place);

class Pointer {
public:
    // Positions are in the stage's units. When the system cancels a touch, release it at its last position.
    void press(QPointF position);
    void move(QPointF position); // delivered with the next frame
    void release(QPointF position);
    void wheel(QPointF position, QPointF way);

    // Whether a press here counts. When a new control has appeared under the finger, a double tap does not press it,
    // and a button that commits to something stays dead for a second after the tap.
    bool heeds(QPointF position) const;
    void uncover(); // call it when the loading indicator is hidden: the user has not seen yet what lay under it

    void runFrame(); // delivers the last move since the previous frame

    QPointF position() const { return _position; }
    DisplayObject* controlAt(QPointF position) const; // the object that reacts to a touch there, otherwise a root

    void startDrag(DisplayObject* object, const QRectF& within); // until the release at the latest
    void stopDrag(const DisplayObject* object);

private:
    Ref<DisplayObject> reached(QPointF position) const;
    void tellTap(const Ref<DisplayObject>& pressed, const Ref<DisplayObject>& released) const;
    void drag();

    QPointF _position;
    std::optional<QPointF> _moved;
    bool _down = false;
    Ref<DisplayObject> _pressed;

    std::optional<QPointF> _tapped; // where the last touch began; none after a drag
    Weak<DisplayObject> _tappedControl;
    std::chrono::nanoseconds _tapTime{0};

    Weak<DisplayObject> _dragged;
    QPointF _grip; // from the finger to the dragged object's place, in its parent's units
    QRectF _within;
};
