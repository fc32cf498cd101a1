#include "qn/ui/ScrollBox.h"

#include "runtime/Library.h"
#include "runtime/TextField.h"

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

void ScrollBox::scroll(double room)
{
    content->removeChild(_touchArea);
    const double end = content->bounds().bottom();
    setContentHeight(end > window().bottom() ? end + room : end);
    rest();
}

void ScrollBox::setMarks(DisplayObject* upMark, DisplayObject* downMark)
{
    _upMark = upMark;
    _downMark = downMark;
    rest();
}

void ScrollBox::rest()
{
    _scroll = nullptr;
    if (onDisplay())
        startScrolling();
}

void ScrollBox::setContentHeight(double height)
{
    _contentHeight = height;
    _touchArea->cover(QRectF(window().topLeft(), QPointF(window().right(), std::max(height, window().bottom()))));
    content->addChildAt(_touchArea, 0);
    content->setY(std::max(content->y(), reach().top()));
    if (_scroll)
        _scroll->setBounds(reach());
}

void ScrollBox::enterDisplay()
{
    startScrolling();
    Clip::enterDisplay();
}

void ScrollBox::leaveDisplay()
{
    _scroll = nullptr;
    Clip::leaveDisplay();
}

void ScrollBox::meetNeighbours(const Clip& whole)
{
    setMarks(&whole.part<DisplayObject>("upBtn"), &whole.part<DisplayObject>("downBtn"));
}

void ScrollBox::startScrolling()
{
    _scroll = make<DragScroll>(content, reach(), _upMark, _downMark, Handler<>(this, &ScrollBox::onScrolled));
}
