#include "classes/game/GameTop.h"

#include "info/LeagueInformation.h"
#include "social/MatchPhase.h"

static const SymbolClass<GameTop> symbol("GameTop");

const QString secret = "？"; // until the user has watched the match
constexpr CurrentMatchMode mode{.cheerCommand = "writeGalaxyYell",
    .announcement = "今節のスタメンが監督から発表されたね。",
    .resultsPage = "今日の試合一覧"};

GameTop::GameTop() : CurrentMatchPage(mode) {}

void GameTop::init(Handler<> onReady, Handler<> onFault, const Moves& moves)
{
    _onReady = std::move(onReady);
    _teamInfoBtn->setVisible(false);
    _myLeagueBtn->onExecute(moves.onMoveMyLeague);
    _otherLeagueBtn->onExecute(moves.onMoveOtherLeague);
    _gameListBtn->onExecute(moves.onMoveGameList);
    _teamInfoBtn->onExecute(moves.onMoveTeamInformation);

    call("readGalaxyNow", {}, {this, &GameTop::onSuccessRead}, std::move(onFault));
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
    const QString number = QString::number(section());
    _stateTxt->setText(QString("第%1節 %2").arg(number, match()["state"].text()));
    _stateTxt->setColor(Qt::yellow, 1, 1 + int(number.size()));
    _leagueTxt->setText(QString("%1 第%2節").arg(LeagueInformation::leagueWithGroup(galaxyId()), number));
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
