// Lets the finger drag a long list or text and flick it on. Only one at a time: the next call releases the last one.
//
//     MyTouchEvent::TouchScroll(list, 82 * rows - 348, upBtn, downBtn);
//     ...
//     MyTouchEvent::removeTouchScroll();
//
// The marks are shown when at least ten units are hidden above or below, and let touches through.
//
// Screens use ScrollBox, RowList or a DragScroll of their own instead, of which there can be several at a time.
#pragma once

#include "runtime/DisplayObject.h"

class MyTouchEvent {
public:
    // Up and down, by as much as the content is higher than its window; not at all when it fits.
    static void TouchScroll(
        DisplayObject* target, double overflow, DisplayObject* upMark = nullptr, DisplayObject* downMark = nullptr);

    // `rect` limits the target's x and y.
    static void TouchScroll(DisplayObject* target, const QRectF& rect, DisplayObject* markBefore = nullptr,
        DisplayObject* markAfter = nullptr);

    // The content stays where it is, even in the middle of a drag.
    static void removeTouchScroll();
};
