#include "classes/event/EventMain.h"

#include "classes/common/league/LeagueBoard.h"
#include "classes/event/EventTop.h"
#include "social/SocialInfo.h"

static const SymbolClass<EventMain> symbol("EventMain");

constexpr qint64 leagueA = 2100001;

constexpr LeagueMode eventLeague{
    .title = [](qint64) { return QString("リーグA"); },
    .marksMatchesUnderWay = false,
    .movieQuestion = MovieQuestion::Event,
    .result = {.command = "readGalaxyLeagueResult", .showsOwnPositions = true},
    .comparison = {.command = "readTeamCompareInfo"},
};

void EventMain::init()
{
    SocialInfo::instance().menu->layOut({});
    _top.open<EventTop>().init(_top.ready(), {this, returnToGround}, {this, &EventMain::onMoveLeague});
}

void EventMain::onMoveLeague()
{
    _league.open<LeagueBoard>({.place = SubScreen::Stage, .replaces = {this}})
        .init(eventLeague, _league.ready(), _league.back(), leagueA);
}
