#include "classes/practice/PracticeMain.h"

#include "classes/practice/PracticeTop.h"
#include "info/PracticeConfig.h"
#include "social/Ads.h"
#include "social/SocialInfo.h"

static const SymbolClass<PracticeMain> symbol("PracticeMain");

constexpr double groundBtnX = 119;

void PracticeMain::init()
{
    SocialInfo& info = SocialInfo::instance();
    info.ads().setKeyAdLow();
    info.menu->layOut({.groundX = groundBtnX});
    _hub.show<PracticeTop>().init();
}

void PracticeMain::remove()
{
    Screen::remove();
    SocialInfo::instance().practiceFlag = false; // even in the middle of a board
    PracticeConfig::end();
}
