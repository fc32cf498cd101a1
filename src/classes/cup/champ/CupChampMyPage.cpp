#include "classes/cup/champ/CupChampMyPage.h"

#include "classes/common/cheer/CheerScreen.h"
#include "classes/common/host/ClubVisit.h"
#include "classes/common/library/DataPicture.h"
#include "classes/common/match/MatchTalk.h"
#include "classes/common/match/MatchViewer.h"
#include "social/SocialInfo.h"

namespace {

using enum MatchProgress;

const SymbolClass<CupChampMyPage> symbol("CupChampMyPage");

constexpr QPointF bannerPlace(373, 507);
constexpr CheerMode cupChampAid{.command = "DOZID.writeChampionsCupYell", .banner = bannerPlace};
constexpr QSizeF emblemSize(140, 140);
constexpr MatchTalk talk{.announcement = "スタメンが監督から発表されたね。", .resultsPage = "大会状況"};

enum Round { QuarterFinal = 5, SemiFinal, Final };

QString roundName(qint64 round)
{
    switch (round) {
    case QuarterFinal: return "準々決勝";
    case SemiFinal: return "準決勝";
    case Final: return "決勝";
    default: return QString("%1回戦").arg(round);
    }
}

void addAdBanner()
{
    SocialInfo::instance().addAdBanner(bannerPlace.x(), bannerPlace.y());
}

} // namespace

void CupChampMyPage::init(const Host& host, Handler<> moveTopScene)
{
    _secretary->setTouchable(false);
    _stateBtn->onExecute(std::move(moveTopScene));
    _movieBtn->onExecute({this, &CupChampMyPage::onTapMovieBtn});
    _vsBtn->onExecute({this, &CupChampMyPage::onTapVsBtn});
    _aidBtn->onExecute({this, &CupChampMyPage::onTapAidBtn});
    read(host, "DOZID.readChampionsCupNow");
}

void CupChampMyPage::build(const Value& reply)
{
    _match = reply;
    addAdBanner();
    const bool takesPart = reply["is_join"].integer() == 1;
    _scoreboard->setVisible(takesPart);
    _absence->setVisible(!takesPart);
    _signboard->setVisible(takesPart && reply["num"].integer() > 1);
    if (!takesPart)
        return showAbsence();
    showMatch();
    showPhase();
}

void CupChampMyPage::showAbsence()
{
    for (TextField* field : {&*_stateTxt, &*_leagueTxt, _stateBtn->txt.get()})
        field->setText("未出場");
    _secretary->onSpeak("現在、チャンピオンズカップが開催されています。出場権は、Cリーグ以上になります。"
                        "次回大会には、出場できるように準備しましょう！");
}

void CupChampMyPage::showMatch()
{
    const qint64 num = _match["num"].integer();
    const bool isKnockOut = _match["is_tournament"].integer() == 1;
    const QString stage = isKnockOut ? "トーナメント" : "予選リーグ";
    const QString mark = num == Final ? "" : isAtHome() ? "HOME" : "AWAY";
    _leagueTxt->setText(stage + "　" + mark);
    _stateBtn->txt->setText("現在、" + stage + (isKnockOut ? roundName(num) : QString("%1回戦").arg(num)));
    _stateTxt->setText(QString("第%1試合 %2").arg(num).arg(_match["state"].text()));
    _rankTxt->setText(QString("%1試合終了").arg(std::max<qint64>(num, 1) - 1));
    _vsTeamTxt->setText(opponent()["name"].text());
    _movieBtn->setVisible(_match["has_movie"].text() == "true");
    showDataPicture(_embBoxHome, home()["emblem_filename"].text(), emblemSize);
    showDataPicture(_embBoxAway, away()["emblem_filename"].text(), emblemSize);
}

void CupChampMyPage::showPhase()
{
    const MatchProgress progress = progressOf(_match);
    _aidBtn->setVisible(progress == HalfTime);
    showScore(unseenGoalsAt(progress), unseenGoalsAt(progress));

    const QString comment = commentOn(progress, talk);
    _secretary->part("bubble").setVisible(!comment.isEmpty());
    if (!comment.isEmpty())
        _secretary->onSpeak(comment);
}

void CupChampMyPage::showScore(const QString& home, const QString& away)
{
    _goalTxtHome->setText(home);
    _goalTxtAway->setText(away);
}

void CupChampMyPage::onTapMovieBtn()
{
    watchMatch(Match::champions(_match["mid"].integer()), {this, &CupChampMyPage::returnFromMovie});
}

void CupChampMyPage::returnFromMovie()
{
    addAdBanner();
    showScore(home()["goal"].text(), away()["goal"].text());
}

void CupChampMyPage::onTapVsBtn()
{
    visitClub(opponent()["tid"].integer(), {this, [] { addAdBanner(); }});
}

void CupChampMyPage::onTapAidBtn()
{
    _cheer.open<CheerScreen>({.place = SubScreen::Dialog}).init(cupChampAid, _cheer.ready(), _cheer.back());
}
