#include "classes/practice/sugoroku/TapEvent.h"

#include "social/SocialInfo.h"

void TapEvent::init(const SquareStop& stop)
{
    _stop = stop;
    _prompt->stop();
    SocialInfo::instance().onFadeIn(this, {this, &TapEvent::onFadedIn});
}

void TapEvent::onFadedIn()
{
    _tapBtn->on(_touch, {this, &TapEvent::onTouch});
    _prompt->play();
}

void TapEvent::onTouch()
{
    _tapBtn->off(_touch);
    _tapBtn->setVisible(false);
    onTap();
}

void TapEvent::leave(int rolls)
{
    SocialInfo::instance().onFadeOut(this, {this, [=, this] { _stop.onReturn(rolls); }});
}
