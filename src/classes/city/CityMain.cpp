#include "classes/city/CityMain.h"

#include "classes/city/CityTop.h"
#include "social/SocialInfo.h"
#include "sound/SocialSound.h"

static const SymbolClass<CityMain> symbol("CityMain");

constexpr double groundBtnX = 76;

void CityMain::init()
{
    SocialInfo& info = SocialInfo::instance();
    info.menu->layOut({.groundX = groundBtnX});
    SocialSound::instance().onPlaySound("city");
    info.startLoading();
    _top.show<CityTop>().init(_top.ready(), {this, returnToGround});
}
