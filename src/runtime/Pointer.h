// The finger: turns touches of the stage into notices for display objects, and carries what is being dragged.
#pragma once

#include "runtime/Clock.h"
#include "runtime/DisplayObject.h"

#include <optional>

QPointF nearestWithin(const QRectF& bounds, QPointF place);

class Pointer {
public:
    // Positions are in the stage's units. A touch that the system takes away is a release where it was last.
    void press(QPointF position);
    void move(QPointF position); // told at the next frame
    void release(QPointF position);
    void wheel(QPointF position, QPointF way);

    // Whoever taps on in one place means what he tapped there first. What has come up since is not pressed by a double
    // tap, and what decides something not before he can have seen it.
    bool heeds(QPointF position) const;
    void uncover(); // what took every touch is gone: what lay under it has yet to be seen

    void runFrame(); // tells the last move since the frame before

    QPointF position() const { return _position; }
    DisplayObject* controlAt(QPointF position) const; // what would answer the finger there; or else a root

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

    std::optional<QPointF> _tapped; // the last place; none after a drag
    Weak<DisplayObject> _tappedControl;
    std::chrono::nanoseconds _tapTime{0};

    Weak<DisplayObject> _dragged;
    QPointF _grip; // from the finger to the dragged object's place, in its parent's units
    QRectF _within;
};
