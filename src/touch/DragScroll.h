// Lets the finger drag an object within bounds and flick it on, as long as a Ref holds the DragScroll. Afterwards the
// object stays where it is. Most screens use it through ScrollBox or RowList.
//
//     _scroll = make<DragScroll>(content, DragScroll::upAndDown(overflow), upBtn, downBtn);
#pragma once

#include "runtime/DisplayObject.h"

class DragScroll : public Object {
public:
    // The bounds for content that is higher than its window by `overflow`.
    static QRectF upAndDown(double overflow);

    // `bounds` limits the target's x and y. `onMoved` runs in every frame in which the target has moved.
    DragScroll(DisplayObject* target, const QRectF& bounds, DisplayObject* markBefore, DisplayObject* markAfter,
        Handler<> onMoved = {});
    ~DragScroll() override;

    void setBounds(const QRectF& bounds); // a drag or a glide goes on

private:
    enum class State { Resting, Dragging, Gliding, Wheeling };

    QPointF place() const { return {_target->x(), _target->y()}; }
    void onPress(const Event& press);
    void onMove(const Event& move);
    void drag();
    void onRelease();
    void onWheel(const Event& wheel);
    void onFrame();
    void onRest();
    void stayWithinBounds();
    void showMarks();

    const Weak<DisplayObject> _target;
    const Weak<DisplayObject> _markBefore;
    const Weak<DisplayObject> _markAfter;
    const Handler<> _onMoved;
    QRectF _bounds;

    State _state = State::Resting;
    QPointF _pressedAt;
    QPointF _offsets;
    QPointF _end;         // where the wheel has sent it
    QPointF _placeShown;  // for which the marks were last updated
    QPointF _placeBefore; // at the last frame of the drag
    QPointF _way;         // during that frame
    int _frames = 0;      // of the drag
};
