#include "classes/game/GameTop.h"

#include "classes/common/league/LeagueBoard.h"
#include "classes/game/GameGameList.h"
#include "classes/game/GameLeague.h"
#include "classes/game/GameOtherLeague.h"
#include "classes/game/GameTeamInformation.h"
#include "info/LeagueInformation.h"
#include "social/MatchPhase.h"

static const SymbolClass<GameTop> symbol("GameTop");

const QString secret = "？"; // until the user has watched the match
constexpr CurrentMatchMode mode{.cheerCommand = "writeGalaxyYell",
    .announcement = "今節のスタメンが監督から発表されたね。",
    .resultsPage = "今日の試合一覧"};

GameTop::GameTop() : CurrentMatchPage(mode) {}

void GameTop::init(Handler<> onReady)
{
    _onReady = std::move(onReady);
    _teamInfoBtn->setVisible(false);
    _myLeagueBtn->onExecute({this, &GameTop::onMoveMyLeague});
    _otherLeagueBtn->onExecute({this, &GameTop::onMoveOtherLeague});
    _gameListBtn->onExecute({this, &GameTop::onMoveGameList});
    _teamInfoBtn->onExecute({this, &GameTop::onMoveTeamInformation});

    call("readGalaxyNow", {}, {this, &GameTop::onSuccessRead}, {this, returnToGround});
}

void GameTop::onSuccessRead(const Value& reply)
{
    LeagueInformation::instance().preid = reply["galaxy_lastweek_id"].integer();
    LeagueInformation::instance().mytid = reply["my_tid"].integer();
    setMatch(reply);
    _onReady();
    const MatchProgress progress = progressOfText(reply["state"].text());
    showMatch(*this, progress);
    showSection();
    showTimeSigns(*this, progress, reply);
    if (progress == MatchProgress::Finished)
        showRanks(secret, secret, secret);
}

void GameTop::showSection()
{
    const QString number = QString::number(match()["section_id"].integer());
    _stateTxt->setText(QString("第%1節 %2").arg(number, match()["state"].text()));
    _stateTxt->setColor(Qt::yellow, 1, 1 + int(number.size()));
    _leagueTxt->setText(QString("%1 第%2節").arg(leagueWithGroup(galaxyId()), number));
    revealRanks();
    if (match()["rank_section_id"].integer() <= 0) {
        _rankTxt->setText({});
        _signboard->setVisible(false);
    }
}

void GameTop::showRanks(const QString& own, const QString& home, const QString& away)
{
    _signboard->setVisible(true);
    _rankTxt->setText(QString("%1節終了時点  %2位").arg(match()["rank_section_id"].integer()).arg(own));
    _rankHomeTxt->setText(home + "位");
    _rankAwayTxt->setText(away + "位");
}

void GameTop::revealRanks()
{
    const auto rankOf = [](const Value& record) { return QString::number(record["rank"].integer()); };
    showRanks(rankOf(match()), rankOf(home()), rankOf(away()));
}

Match GameTop::movie() const
{
    return Match::league(galaxyId(), match()["mid"].integer());
}

void GameTop::returnFromMovie()
{
    CurrentMatchPage::returnFromMovie();
    revealRanks();
}

void GameTop::onMoveMyLeague()
{
    _page.open<LeagueBoard>(leaveTop())
        .init(gameLeague, _page.ready(), _page.back(), LeagueBoard::OwnLeague{LeagueInformation::instance().preid});
}

void GameTop::onMoveOtherLeague()
{
    _page.show<GameOtherLeague>(leaveTop()).init(_page.back());
}

void GameTop::onMoveGameList()
{
    _page.open<GameGameList>(leaveTop()).init(_page.ready(), _page.back(), galaxyId());
}

void GameTop::onMoveTeamInformation()
{
    _page.open<GameTeamInformation>(leaveTop()).init(_page.ready(), _page.back());
}

SubScreen::Options GameTop::leaveTop() const
{
    return {.place = SubScreen::Stage, .replaces = {parent()}};
}
