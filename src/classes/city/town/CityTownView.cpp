#include "classes/city/town/CityTownView.h"

#include "social/SocialInfo.h"

void CityTownView::setWayBack(const Handler<>& onReturn)
{
    _returnBtn->on(Event::Tap, {this, onReturn});
}

void CityTownView::loadPicture(const Value& reply, const Handler<>& onComplete)
{
    _pictureBox->addChild(_picture);
    _picture->loadDirectly(
        SocialInfo::instance().dataUrl(), reply["back_filename"].text(), {this, [onComplete] { onComplete(); }});
}
