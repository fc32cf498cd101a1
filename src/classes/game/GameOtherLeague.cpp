#include "classes/game/GameOtherLeague.h"

#include "classes/common/league/LeagueBoard.h"
#include "classes/game/GameLeague.h"

static const SymbolClass<GameOtherLeague> symbol("GameOtherLeague");

constexpr std::pair<const char*, qint64> leagues[] = {
    {"leagueABtn", 2100001},
    {"leagueB1Btn", 2200001},
    {"leagueB2Btn", 2200002},
    {"leagueB3Btn", 2200003},
    {"leagueC1Btn", 2300001},
    {"leagueC2Btn", 2300002},
    {"leagueC3Btn", 2300003},
    {"leagueC4Btn", 2300004},
    {"leagueC5Btn", 2300005},
    {"leagueC6Btn", 2300006},
    {"leagueC7Btn", 2300007},
    {"leagueC8Btn", 2300008},
    {"leagueC9Btn", 2300009},
};

void GameOtherLeague::init(Handler<> onReturn)
{
    _returnBtn->onExecute(std::move(onReturn));
    for (const auto& [button, id] : leagues)
        part<ButtonMotion>(button).onExecute({this, [this, id = id] { openLeague(id); }});
    _secretary->onSpeak("１リーグは２０チーム。毎日３試合が基本だよ。１週間かけて試合をするよ");
}

void GameOtherLeague::openLeague(qint64 id)
{
    _board.open<LeagueBoard>({.place = SubScreen::Stage, .replaces = {this}})
        .init(gameLeague, _board.ready(), _board.back(), id);
}
