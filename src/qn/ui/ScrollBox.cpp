#include "qn/ui/ScrollBox.h"

#include "runtime/Library.h"
#include "runtime/TextField.h"
#include "touch/MyTouchEvent.h"

#include <algorithm>

static const SymbolClass<ScrollBox> symbol("ScrollBox");

ScrollBox::ScrollBox()
{
    while (childCount() > 0) {
        if (TextField* const text = dynamic_cast<TextField*>(childAt(0)))
            text->setGrowing(true);
        content->addChild(childAt(0));
    }
    addChild(content);
}

void ScrollBox::scroll(DisplayObject* upMark, DisplayObject* downMark, double room)
{
    content->removeChild(_touchArea);
    const double height = content->bounds().bottom() + room;
    const double overflow = std::max(height - window().bottom(), 0.0);
    _touchArea->cover(QRectF(window().topLeft(), QPointF(window().right(), std::max(height, window().bottom()))));
    content->addChildAt(_touchArea, 0);
    content->setY(std::max(content->y(), -overflow));
    MyTouchEvent::TouchScroll(content, overflow, upMark, downMark);
}
