#include "classes/allstar/AllstarTop.h"

#include "classes/common/board/CommentBoard.h"
#include "classes/common/comparison/TeamComparison.h"
#include "classes/common/library/OwnMark.h"
#include "classes/common/match/MatchViewer.h"
#include "classes/common/result/MatchResultView.h"
#include "qn/util/DateUtil.h"
#include "social/SocialInfo.h"

static const SymbolClass<AllstarTop> symbol("AllstarTop");

namespace {

using enum MatchProgress;

constexpr AllstarSide::Way ways[] = {AllstarSide::Dragon, AllstarSide::Tiger};
constexpr double millisecondsPerMinute = 60000;

constexpr ComparisonMode allstarTeamComparison{
    .command = "readAllstarTeamCompareInfo",
    .showsPlace = false,
    .countsHomePower = false,
};

BoardMode allstarYellBoard()
{
    return {.title = "応援掲示板",
        .backing = "AllstarBoardBacking",
        .readCommand = "readAllstarCheerBoard",
        .writeCommand = "writeAddAllstarCheerBoard"};
}

} // namespace

void AllstarTop::init(Handler<> onReady, Handler<> onReturn, MoveTeamPage moveTeamPage, Handler<> moveHelpPage)
{
    _onReady = std::move(onReady);
    _moveTeamPage = std::move(moveTeamPage);
    _returnBtn->onExecute(onReturn);
    _helpBtn->onExecute(std::move(moveHelpPage));
    _yellBoardBtn->onExecute({this, &AllstarTop::onTapYellBoardBtn});
    _myMovieBtn->onExecute({this, &AllstarTop::onTapMyMovieBtn});
    _dataBtn->onExecute({this, &AllstarTop::onTapDataBtn});
    _resultBtn->onExecute({this, &AllstarTop::onTapResultBtn});
    for (const Way way : ways) {
        _settingBtns[way]->onExecute({this, [=, this] { _moveTeamPage(side(way), progressOf(_match)); }});
        _aidBtns[way]->onExecute({this, [=, this] { onTapAidBtn(way); }});
    }
    read(std::move(onReturn));
}

void AllstarTop::read(Handler<> onFault)
{
    callLoading("readAllstarTopInfo", {}, {this, &AllstarTop::onSuccessRead}, std::move(onFault));
}

void AllstarTop::onSuccessRead(const Value& reply)
{
    _match = reply;
    for (const Way way : ways) {
        const Value record = side(way).record;
        _members[way]->show(TeamProfile::ofCup(record));
        _meters[way]->init(record["cheer_count"].integer(), way);
    }
    showPhase();
    _onReady();
}

void AllstarTop::showPhase()
{
    const MatchProgress progress = progressOf(_match);
    _progressTxt->setText(_match["state"]);
    _restTxt->setText({});
    _dateTxt->setText({});
    if (progress == Preparation)
        showCountdown("スタメン発表", "stamem_fix_date");
    else if (progress == Announced)
        showCountdown("試合開始", "first_date");
    else if (progress == FirstHalf || progress == HalfTime)
        showCountdown("試合開始", "second_date");
    _trophy->setVisible(_restTxt->text().isEmpty());

    _myMovieBtn->setVisible(_match["has_movie"].truth());
    _dataBtn->setVisible(progress != Finished);
    _resultBtn->setVisible(progress == Finished);
    for (const Ref<ButtonMotion>& button : _aidBtns)
        button->setVisible(progress == Preparation || progress == Announced);
}

// The minutes are negative once the time has passed.
void AllstarTop::showCountdown(const QString& goal, const QString& key)
{
    const double rest = double(_match[key + "_utf"].integer()) * 1000 - double(SocialInfo::instance().currentTime);
    _restTxt->setText(QString("%1まで\n残り%2分").arg(goal).arg(qint64(rest / millisecondsPerMinute)));
    _dateTxt->setText(DateUtil::getMDHM(_match[key].text()));
}

void AllstarTop::onTapYellBoardBtn()
{
    _dialog.open<CommentBoard>({.place = SubScreen::Dialog}).init(allstarYellBoard(), _dialog.ready(), _dialog.back());
}

void AllstarTop::onTapMyMovieBtn()
{
    Match movie = Match::allstar(_match["mid"].integer());
    movie.isOver = progressOf(_match) == Finished;
    watchMatch(movie, {this, [] {}});
}

void AllstarTop::onTapDataBtn()
{
    _dialog.open<TeamComparison>({.place = SubScreen::Stage})
        .init(allstarTeamComparison, _dialog.ready(), _dialog.back(), side(Way::Dragon).tid(), side(Way::Tiger).tid());
}

void AllstarTop::onTapResultBtn()
{
    ResultMode mode{.command = "readAllstarResult"};
    for (const Way way : ways) {
        if (std::ranges::any_of(side(way).record["players"], isOwnMember))
            mode.ownSide = way;
    }
    _dialog.open<MatchResultView>({.place = SubScreen::Stage})
        .init(mode, {{"mid", _match["mid"]}}, _dialog.ready(), _dialog.back());
}

void AllstarTop::onTapAidBtn(Way way)
{
    SocialInfo::instance().alert(
        {}, side(way).name() + "を応援しますか？", "応援する", {this, [=, this] { cheer(way); }}, "応援しない");
}

void AllstarTop::cheer(Way way)
{
    callLoading("writeAllstarCheer", {{"tid", side(way).tid()}}, {this, [=, this] { onSuccessCheer(way); }});
}

void AllstarTop::onSuccessCheer(Way way)
{
    tell(side(way).name() + "を応援しました。", {this, [this] { read(); }});
}
