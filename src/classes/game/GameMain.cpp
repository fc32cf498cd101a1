#include "classes/game/GameMain.h"

#include "classes/game/GameTop.h"
#include "info/LeagueInformation.h"
#include "social/Ads.h"
#include "social/SocialInfo.h"
#include "sound/SocialSound.h"

static const SymbolClass<GameMain> symbol("GameMain");

constexpr double groundBtnX = 260;

void GameMain::init()
{
    SocialInfo& info = SocialInfo::instance();
    info.ads().setKeyAdLow();
    on(Event::Added, {this, [] { SocialInfo::instance().ads().setKeyAdLow(); }}); // also after a visit to a club
    info.menu->layOut({.groundX = groundBtnX});
    SocialSound::instance().onPlaySound("game");
    _top.open<GameTop>().init(_top.ready());
}

void GameMain::remove()
{
    Screen::remove();
    LeagueInformation::instance() = {};
}
