#include "classes/practice/sugoroku/TapEvent.h"

#include "runtime/Tween.h"
#include "social/SocialInfo.h"

constexpr Seconds blinkTime = 0.5s;

void TapEvent::init(const SquareStop& stop)
{
    _stop = stop;
    _prompt->setOpacity(0);
    SocialInfo::instance().onFadeIn(this, {this, &TapEvent::onFadedIn});
}

void TapEvent::onFadedIn()
{
    _tapBtn->on(_touch, {this, &TapEvent::onTouch});
    onLightTapBtn();
}

void TapEvent::onLightTapBtn()
{
    tween(_prompt, blinkTime, {.opacity = 1, .ease = Ease::SineOut}, {this, &TapEvent::onDimTapBtn});
}

void TapEvent::onDimTapBtn()
{
    tween(_prompt, blinkTime, {.opacity = 0, .ease = Ease::SineIn}, {this, &TapEvent::onLightTapBtn});
}

void TapEvent::onTouch()
{
    _tapBtn->off(_touch);
    _tapBtn->setVisible(false);
    stopTweens(_prompt);
    onTap();
}

void TapEvent::leave(int rolls)
{
    SocialInfo::instance().onFadeOut(this, {this, [=, this] { _stop.onReturn(rolls); }});
}
