#include "qn/ui/SlideBar.h"

#include "runtime/Library.h"
#include "runtime/Runtime.h"

#include <algorithm>

static const SymbolClass<SlideBar> symbol("SlideBar");

constexpr double travel = 540;
constexpr int full = 100;
constexpr double slack = 1e-6; // a knob that was set to 35 may stand at 34.999…

void SlideBar::init(int per, int unit)
{
    _unit = unit;
    _btn->setX(travel * std::clamp(per, 0, full) / full);
    _btn->on(Event::Press, {this, &SlideBar::onPressBtn});
    show();
}

int SlideBar::per() const
{
    return int(_btn->x() / travel * full + slack) / _unit * _unit;
}

void SlideBar::onPressBtn()
{
    _btn->startDrag(QRectF(0, _btn->y(), travel, 0));
    on(Event::Frame, {this, &SlideBar::show});
    Runtime::instance().stage->on(Event::Release, {this, &SlideBar::onMouseUpStage});
}

void SlideBar::onMouseUpStage()
{
    Runtime::instance().stage->off(Event::Release, {this, &SlideBar::onMouseUpStage});
    off(Event::Frame);
    show();
}

void SlideBar::show()
{
    _meter->setScaleX(_btn->x() / travel);
    const bool roomOnLeft = per() > full / 2;
    _perTxt->setVisible(roomOnLeft);
    _perTxt2->setVisible(!roomOnLeft);
    (roomOnLeft ? _perTxt : _perTxt2)->setText(QString("%1%").arg(per()));
}
