#include "classes/common/result/MatchResultView.h"

#include "classes/common/library/DataPicture.h"
#include "classes/common/library/LibraryPicture.h"
#include "social/SocialInfo.h"

namespace {

const SymbolClass<MatchResultView> symbol("MatchResultView");

constexpr QPointF bannerPlace(248, 526);
constexpr QSizeF emblemSize(70, 70);
constexpr QSizeF positionSize(39, 25);
constexpr int secondsPerMinute = 60;

void showGoal(const Clip& row, const Value& goal, bool isLeft)
{
    row.part<TextField>("timeTxt").setText(QString::number(goal["time"].integer() / secondsPerMinute));
    for (const QString deed : {"shoot", "assist"}) {
        const QString name = goal[deed + "_name"].text();
        row.part<TextField>("l" + deed + "Txt").setText(isLeft ? name : QString());
        row.part<TextField>("r" + deed + "Txt").setText(isLeft ? QString() : name);
    }
}

} // namespace

void MatchResultView::init(const ResultMode& mode, Value args, Handler<> onReady, Handler<> onClose)
{
    _mode = mode;
    _onReady = std::move(onReady);
    _closeBtn->onExecute(onClose);

    SocialInfo& info = SocialInfo::instance();
    info.removeAdBanner();
    args.set("session_id", info.seid);
    info.amfService({this, &MatchResultView::onSuccessRead}, {}, mode.command, args, std::move(onClose));
}

void MatchResultView::remove()
{
    Screen::remove();
    SocialInfo::instance().removeAdBanner();
}

void MatchResultView::onSuccessRead(const Value& result)
{
    config(result);
    SocialInfo::instance().addAdBanner(bannerPlace.x(), bannerPlace.y());
    _onReady();
}

void MatchResultView::config(const Value& result)
{
    const Value& left = result["teams"][0];
    showSide("l", left);
    showSide("r", result["teams"][1]);
    _momTxt->setText(result["mom_name"].text());
    for (int i = 0; i < _goals.size(); ++i) {
        const Value& goal = result["goals"][i];
        _goals[i]->setVisible(!goal.isNothing());
        showGoal(*_goals[i], goal, goal["tid"].text() == left["tid"].text());
    }
}

// The names of a side's parts begin with its letter.
void MatchResultView::showSide(const QString& side, const Value& team)
{
    part<TextField>(side + "TeamNameTxt").setText(team["name"].text());
    part<TextField>(side + "scoreTxt").setText(team["goal"].text());
    for (const QString figure : {"posession", "shoot", "ck", "pass", "cut"})
        part(figure).part<TextField>(side + "Txt").setText(team[figure].text());
    showLibraryPicture(&part(side + "bar"), "CommonTeamColorBar" + team["color"].text());
    showLibraryPicture(&part(side + "square"), "CommonTeamColorSquare" + team["color"].text());
    showDataPicture(&part(side + "emblemBase"), team["emblem_filename"].text(), emblemSize);
    showEleven(part(side + "List"), team);
}

void MatchResultView::showEleven(const Clip& list, const Value& team) const
{
    const Parts<> rows(&list, "p");
    for (int i = 0; i < rows.size(); ++i) {
        const Value& player = team["players"][i];
        const Value& position = _mode.showsOwnPositions ? player["position"] : team["default_positions"][i];
        rows[i]->setVisible(!player.isNothing());
        rows[i]->part<TextField>("nameTxt").setText(player["name"].text());
        rows[i]->part<TextField>("valTxt").setText(player["eval"].text());
        showLibraryPicture(&rows[i]->part("positionBase"), "Position" + position.text(), positionSize);
    }
}
