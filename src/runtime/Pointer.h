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
    void pressAgain(QPointF position); // of a double tap: it is not meant for what the first tap has brought up
    void move(QPointF position);       // told at the next frame
    void release(QPointF position);
    void wheel(QPointF position, QPointF way);

    // Whoever taps on in one place means what he tapped there first. What has come up since, and decides something, is
    // not pressed before he can have seen it.
    bool heeds(QPointF position) const;

    void runFrame(); // tells the last move since the frame before

    QPointF position() const { return _position; }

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
    Weak<DisplayObject> _lastControl;
    std::chrono::nanoseconds _lastPress{-1h};

    Weak<DisplayObject> _dragged;
    QPointF _grip; // from the finger to the dragged object's place, in its parent's units
    QRectF _within;
};
