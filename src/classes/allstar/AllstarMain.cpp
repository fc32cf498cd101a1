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

    AllstarTop& top = _topPlace.open<AllstarTop>();
    _top = &top;
    top.init(_topPlace.ready(), {this, returnToGround}, {this, &AllstarMain::moveTeamPage},
        {this, &AllstarMain::moveHelpPage});
}

void AllstarMain::moveTeamPage(const AllstarSide& side, MatchProgress progress)
{
    _page.show<AllstarTeam>({.replaces = {_top.get()}}).init(side, progress, _page.back());
}

void AllstarMain::moveHelpPage()
{
    _page.open({.replaces = {_top.get()}}, create<RulesPanel>("AllstarHelp"))
        .init("readAllstarHelp", _page.ready(), _page.back());
}
