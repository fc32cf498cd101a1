#include "touch/MyTouchEvent.h"

#include "touch/DragScroll.h"

static Ref<DragScroll> bound;

void MyTouchEvent::TouchScroll(DisplayObject* target, double overflow, DisplayObject* upMark, DisplayObject* downMark)
{
    TouchScroll(target, DragScroll::upAndDown(overflow), upMark, downMark);
}

void MyTouchEvent::TouchScroll(
    DisplayObject* target, const QRectF& rect, DisplayObject* markBefore, DisplayObject* markAfter)
{
    removeTouchScroll();
    bound = make<DragScroll>(target, rect, markBefore, markAfter);
}

void MyTouchEvent::removeTouchScroll()
{
    bound = nullptr;
}
