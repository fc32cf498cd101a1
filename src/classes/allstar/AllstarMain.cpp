#include "classes/allstar/AllstarMain.h"

#include "classes/allstar/AllstarTeam.h"
#include "classes/allstar/AllstarTop.h"
#include "classes/common/rules/RulesPanel.h"
#include "social/SocialInfo.h"
#include "sound/SocialSound.h"

static const SymbolClass<AllstarMain> symbol("AllstarMain");

void AllstarMain::init()
{
    SocialSound::instance().onPlaySound("city");
    SocialInfo::instance().menu->layOut({});

    _top.open<AllstarTop>().init(
        _top.ready(), {this, returnToGround}, {this, &AllstarMain::moveTeamPage}, {this, &AllstarMain::moveHelpPage});
}

void AllstarMain::moveTeamPage(const AllstarSide& side, MatchProgress progress)
{
    _page.show<AllstarTeam>({.replaces = {_top.shown()}}).init(side, progress, _page.back());
}

void AllstarMain::moveHelpPage()
{
    _page.open({.replaces = {_top.shown()}}, create<RulesPanel>("AllstarHelp"))
        .init("readAllstarHelp", _page.ready(), _page.back());
}
