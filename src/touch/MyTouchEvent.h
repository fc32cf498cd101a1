// Lets the finger drag a long list or text and flick it on. One at a time: the next one releases the one before.
//
//     MyTouchEvent::TouchScroll(list, 82 * rows - 348, upBtn, downBtn);
//     ...
//     MyTouchEvent::removeTouchScroll();
//
// The two marks tell that the list goes on above or below. They show as soon as ten units are hidden there, and let
// touches through.
//
// Screens use ScrollBox, RowList or a DragScroll of their own, which may be several.
#pragma once

#include "runtime/DisplayObject.h"

class MyTouchEvent {
public:
    // Up and down, by as much as the content is higher than its window; not at all when it fits.
    static void TouchScroll(
        DisplayObject* target, double overflow, DisplayObject* upMark = nullptr, DisplayObject* downMark = nullptr);

    // Within the bounds of the target's x and y.
    static void TouchScroll(DisplayObject* target, const QRectF& rect, DisplayObject* markBefore = nullptr,
        DisplayObject* markAfter = nullptr);

    // The content stays where it is, in the middle of a drag too.
    static void removeTouchScroll();
};
