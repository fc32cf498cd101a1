#include "classes/game/GameTop.h"

#include "classes/common/cheer/CheerScreen.h"
#include "classes/common/host/ClubVisit.h"
#include "classes/common/library/DataPicture.h"
#include "classes/common/match/MatchTalk.h"
#include "classes/common/match/MatchViewer.h"
#include "info/LeagueInformation.h"
#include "qn/util/DateUtil.h"
#include "social/MatchPhase.h"
#include "social/SocialInfo.h"

namespace {

using enum MatchProgress;

const SymbolClass<GameTop> symbol("GameTop");

constexpr QPointF bannerPlace(373, 507);
constexpr CheerMode gameAid{.command = "DOZID.writeGalaxyYell", .banner = bannerPlace};
constexpr QSizeF emblemSize(124, 124);
const QString secret = "？"; // until the user has watched the match
constexpr MatchTalk talk{.announcement = "今節のスタメンが監督から発表されたね。", .resultsPage = "今日の試合一覧"};

} // namespace

void GameTop::init(Handler<> onReady, Handler<> onFault, const Moves& moves)
{
    _onReady = std::move(onReady);
    _teamInfoBtn->setVisible(false);
    _secretary->setTouchable(false);
    _myLeagueBtn->onExecute(moves.onMoveMyLeague);
    _otherLeagueBtn->onExecute(moves.onMoveOtherLeague);
    _gameListBtn->onExecute(moves.onMoveGameList);
    _teamInfoBtn->onExecute(moves.onMoveTeamInformation);
    _movieBtn->onExecute({this, &GameTop::onTapMovieBtn});
    _vsBtn->onExecute({this, &GameTop::onTapVsBtn});
    _aidBtn->onExecute({this, &GameTop::onTapAidBtn});

    SocialInfo& info = SocialInfo::instance();
    info.amfService(
        {this, &GameTop::onSuccessRead}, {}, "DOZID.readGalaxyNow", {{"session_id", info.seid}}, std::move(onFault));
}

void GameTop::addAdBanner()
{
    SocialInfo::instance().addAdBanner(bannerPlace.x(), bannerPlace.y());
}

void GameTop::onSuccessRead(const Value& reply)
{
    _match = reply;
    LeagueInformation::instance().preid = reply["galaxy_lastweek_id"].integer();
    LeagueInformation::instance().mytid = reply["my_tid"].integer();
    _onReady(); // first: the secretary speaks only on the display
    addAdBanner();
    showMatch();
    showPhase(progressOfText(reply["state"].text()));
}

void GameTop::showMatch()
{
    const QString number = QString::number(section());
    _stateTxt->setText(QString("第%1節 %2").arg(number, _match["state"].text()));
    _stateTxt->setColor(Qt::yellow, 1, 1 + int(number.size()));
    _leagueTxt->setText(QString("%1 第%2節").arg(LeagueInformation::onConvertLeagueName(galaxyId()), number));
    _vsTeamTxt->setText(opponent()["name"].text());
    _movieBtn->setVisible(_match["has_movie"].text() == "true");
    showDataPicture(_embBoxHome, home()["emblem_filename"].text(), emblemSize);
    showDataPicture(_embBoxAway, away()["emblem_filename"].text(), emblemSize);
    revealRanks();
    if (_match["rank_section_id"].integer() <= 0) {
        _rankTxt->setText({});
        _signboard->setVisible(false);
    }
}

void GameTop::showSign(Clip* sign, bool visible, const char* key)
{
    sign->setVisible(visible);
    sign->part<TextField>("dateTxt").setText(DateUtil::getHM(_match[key].text()));
}

void GameTop::showPhase(MatchProgress progress)
{
    const TimeSigns signs = timeSignsAt(progress);
    showSign(_stamemFix, signs.stamemFix, "stamem_fix_date");
    showSign(_firstStart, signs.firstStart, "first_date");
    showSign(_secondStart, signs.secondStart, "second_date");
    _aidBtn->setVisible(progress == HalfTime);

    const QString goals = unseenGoalsAt(progress);
    showScore(goals, goals);
    if (progress == Finished)
        showRanks(secret, secret, secret);

    _secretary->part<>("bubble").setVisible(progress != NoMatch);
    if (progress != NoMatch)
        _secretary->onSpeak(commentOn(progress, talk));
}

void GameTop::showScore(const QString& home, const QString& away)
{
    _goalTxtHome->setText(home);
    _goalTxtAway->setText(away);
}

void GameTop::showRanks(const QString& own, const QString& home, const QString& away)
{
    _signboard->setVisible(true);
    _rankTxt->setText(QString("%1節終了時点  %2位").arg(_match["rank_section_id"].integer()).arg(own));
    _rankHomeTxt->setText(home + "位");
    _rankAwayTxt->setText(away + "位");
}

void GameTop::revealRanks()
{
    const auto rankOf = [](const Value& record) { return QString::number(record["rank"].integer()); };
    showRanks(rankOf(_match), rankOf(home()), rankOf(away()));
}

void GameTop::onTapMovieBtn()
{
    watchMatch(Match::league(galaxyId(), _match["mid"].integer()), {this, &GameTop::returnFromMovie});
}

void GameTop::returnFromMovie()
{
    addAdBanner();
    showScore(home()["goal"].text(), away()["goal"].text());
    revealRanks();
}

void GameTop::onTapVsBtn()
{
    visitClub(opponent()["tid"].integer());
}

void GameTop::onTapAidBtn()
{
    _cheer.open<CheerScreen>({.place = SubScreen::Dialog}).init(gameAid, _cheer.ready(), _cheer.back());
}

const Value& GameTop::opponent() const
{
    return home()["tid"].integer() == _match["my_tid"].integer() ? away() : home();
}
