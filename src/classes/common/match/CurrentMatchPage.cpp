#include "classes/common/match/CurrentMatchPage.h"

#include "classes/common/cheer/CheerScreen.h"
#include "classes/common/host/ClubVisit.h"
#include "classes/common/library/DataPicture.h"

namespace {

using enum MatchProgress;

constexpr QSizeF emblemSize(116, 116);

QString commentOn(MatchProgress progress, const CurrentMatchMode& mode)
{
    switch (progress) {
    case Preparation:
        return "チームは、現在、試合にむけての準備時間よ。スタメンが決まるまでもう少しね！誰が選ばれるか楽しみね";
    case Announced:
        return QString(mode.announcement)
            + "スタメンになった選手は、試合開始時間までに、ポジショニングやアイテムを決めてね！";
    case FirstHalf: return "今、チームは、前半を戦っているわ。もう少しでハーフタイムね。";
    case HalfTime:
        return "前半が終了ね。チームは後半に向けて、監督から、選手変更が行われているかもしれないから、"
               "「チーム情報」から確認して、アイテムやポジショニングを調整してね。";
    case SecondHalf: return "今、チームは、後半を戦っているわ。もう少しで試合終了ね。";
    case Finished:
        return QString("試合が終了したね。試合結果は、３０分だけここに掲載されて、後は「%1」で確認できるよ")
            .arg(mode.resultsPage);
    case NoMatch: break;
    }
    return {};
}

} // namespace

CurrentMatchPage::CurrentMatchPage(const CurrentMatchMode& mode) : _mode(mode)
{
    _secretary->setTouchable(false);
}

void CurrentMatchPage::showMatch(const Clip& board, MatchProgress progress)
{
    _board = &board;
    board.part<TextField>("vsBtn.vsTeamTxt").setText(opponent()["name"]);
    board.part("ownHome").setVisible(isAtHome());
    board.part("ownAway").setVisible(!isAtHome());
    showDataPicture(&board.part("embBoxHome"), home()["emblem_filename"].text(), emblemSize);
    showDataPicture(&board.part("embBoxAway"), away()["emblem_filename"].text(), emblemSize);
    board.part("movieBtn").setVisible(_match["has_movie"].truth());
    board.part<ButtonMotion>("movieBtn").onExecute({this, [=, this] { onTapMovieBtn(progress); }});
    board.part<ButtonMotion>("vsBtn").onExecute({this, [this] { visitClub(opponent()["tid"].integer()); }});
    board.part<ButtonMotion>("aidBtn").onExecute({this, &CurrentMatchPage::onTapAidBtn});
    showPhase(progress);
}

void CurrentMatchPage::showPhase(MatchProgress progress)
{
    _board->part("aidBtn").setVisible(progress == HalfTime);
    const QString goals = progress == Preparation || progress == Announced || progress == FirstHalf ? "0" : "？";
    showScore(goals, goals);

    const QString comment = commentOn(progress, _mode);
    _secretary->part("bubble").setVisible(!comment.isEmpty());
    if (!comment.isEmpty())
        _secretary->onSpeak(comment);
}

void CurrentMatchPage::showScore(const QString& home, const QString& away)
{
    _board->part<TextField>("goalTxtHome").setText(home);
    _board->part<TextField>("goalTxtAway").setText(away);
}

void CurrentMatchPage::onTapMovieBtn(MatchProgress progress)
{
    Match match = movie();
    match.isOver = progress == Finished;
    watchMatch(match, {this, &CurrentMatchPage::returnFromMovie});
}

void CurrentMatchPage::returnFromMovie()
{
    showScore(home()["goal"].text(), away()["goal"].text());
}

void CurrentMatchPage::onTapAidBtn()
{
    _cheer.open<CheerScreen>({.place = SubScreen::Dialog}).init(_mode.cheerCommand, _cheer.ready(), _cheer.back());
}
