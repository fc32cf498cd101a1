#include "classes/game/GameOtherLeague.h"

#include "classes/common/league/LeagueBoard.h"
#include "classes/game/GameLeague.h"
#include "social/SocialInfo.h"

namespace {

const SymbolClass<GameOtherLeague> symbol("GameOtherLeague");

constexpr QPointF bannerPlace(485, 13);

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

} // namespace

void GameOtherLeague::init(Handler<> onReturn)
{
    addAdBanner();
    _returnBtn->onExecute(std::move(onReturn));
    for (const auto& [button, id] : leagues)
        part<ButtonMotion>(button).onExecute({this, [this, id = id] { openLeague(id); }});
    _secretary->onSpeak("１リーグは２０チーム。毎日３試合が基本だよ。１週間かけて試合をするよ");
}

void GameOtherLeague::remove()
{
    Screen::remove();
    SocialInfo::instance().removeAdBanner();
}

void GameOtherLeague::openLeague(qint64 id)
{
    SocialInfo::instance().removeAdBanner();
    const SubScreen::Options options{
        .place = SubScreen::Stage, .replaces = {this}, .onBack = {this, &GameOtherLeague::addAdBanner}};
    _board.open<LeagueBoard>(options).init(gameLeague, _board.ready(), _board.back(), id);
}

void GameOtherLeague::addAdBanner()
{
    SocialInfo::instance().addAdBanner(bannerPlace.x(), bannerPlace.y());
}
