#include "classes/game/GameMain.h"

#include "classes/common/league/LeagueBoard.h"
#include "classes/game/GameGameList.h"
#include "classes/game/GameLeague.h"
#include "classes/game/GameOtherLeague.h"
#include "classes/game/GameTeamInformation.h"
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
    on(Event::Added, {this, [] { SocialInfo::instance().ads().setKeyAdLow(); }}); // back from a club's ground
    info.menu->layOut({.groundX = groundBtnX});
    SocialSound::instance().onPlaySound("game");

    _top = &_topPlace.open<GameTop>();
    _top->init(_topPlace.ready(), {this, returnToGround},
        {.onMoveMyLeague = {this, &GameMain::onMoveMyLeague},
            .onMoveOtherLeague = {this, &GameMain::onMoveOtherLeague},
            .onMoveGameList = {this, &GameMain::onMoveGameList},
            .onMoveTeamInformation = {this, &GameMain::onMoveTeamInformation}});
}

void GameMain::remove()
{
    Screen::remove();
    LeagueInformation::instance() = {};
}

void GameMain::onMoveMyLeague()
{
    _page.open<LeagueBoard>(leaveTop())
        .init(gameLeague, _page.ready(), _page.back(), LeagueBoard::OwnLeague{LeagueInformation::instance().preid});
}

void GameMain::onMoveOtherLeague()
{
    _page.show<GameOtherLeague>(leaveTop()).init(_page.back());
}

void GameMain::onMoveGameList()
{
    _page.open<GameGameList>(leaveTop()).init(_page.ready(), _page.back(), _top->galaxyId());
}

void GameMain::onMoveTeamInformation()
{
    _page.open<GameTeamInformation>(leaveTop()).init(_page.ready(), _page.back());
}

// How a screen takes the top's place.
SubScreen::Options GameMain::leaveTop()
{
    return {.place = SubScreen::Stage, .replaces = {this}};
}
