#include "classes/movie/controller/GameEvalController.h"

#include "classes/common/library/DataPicture.h"
#include "classes/common/library/LibraryPicture.h"
#include "classes/movie/model/MovieTranslator.h"
#include "classes/movie/view/KitColor.h"
#include "runtime/Library.h"
#include "social/SocialInfo.h"
#include "sound/SocialSound.h"

using namespace Config;

namespace {

const SymbolClass<GameEvalController> symbol("GameEvalMC");

constexpr QPointF bannerPlace(248, 526);
constexpr QSizeF emblemSize(64, 64);
constexpr QSizeF fullBarSize(170, 14);
constexpr double goalPitch = 30;

struct Statistic {
    const char* row;
    QString ResultInfo::Team::*value;
};
constexpr std::array<Statistic, 5> statistics{{
    {"posession", &ResultInfo::Team::possession},
    {"shoot", &ResultInfo::Team::shots},
    {"ck", &ResultInfo::Team::corners},
    {"pass", &ResultInfo::Team::passes},
    {"cut", &ResultInfo::Team::cuts},
}};

// Statistics come as texts, the possession perhaps with its sign.
double amountOf(QString text)
{
    const double amount = text.remove('%').toFloat();
    return std::isfinite(amount) && amount > 0 ? amount : 0;
}

void showShare(Container* holder, double own, double other, const QString& color)
{
    if (own > 0)
        showKitBar(holder, color, {fullBarSize.width() * own / (own + other), fullBarSize.height()});
}

void showRatings(const Clip& list, const Eleven<ResultInfo::Rating>& ratings)
{
    for (int i = 0; i < PLAYER_NUM; ++i) {
        Clip& row = list.part(QString("p%1").arg(i));
        row.setVisible(ratings[i].played);
        row.part<TextField>("nameTxt").setText(ratings[i].name);
        row.part<TextField>("valTxt").setText(ratings[i].value);
        showPosition(&row.part("positionBase"), ratings[i].position);
    }
}

} // namespace

void GameEvalController::init(const ResultInfo& result, const MovieTeamsInfo& info, const Handler<>& onClose)
{
    const auto& [left, right] = result.teams;
    showSide("l", left, right, info.teams[TEAM_IDX_BLUE].color);
    showSide("r", right, left, info.teams[TEAM_IDX_RED].color);
    _momTxt->setText(result.manOfTheMatch);
    _goals = result.goals;
    _noGoalTxt->setVisible(_goals.empty());
    _goalList->init({.count = int(_goals.size()),
        .symbol = "EvalGoal",
        .pitch = goalPitch,
        .upMark = _upBtn,
        .downMark = _downBtn,
        .onFill = {this, &GameEvalController::fillGoal}});
    _closeBtn->onExecute({this, [onClose] { onClose(); }});

    SocialInfo::instance().addAdBanner(bannerPlace.x(), bannerPlace.y());
    _showsBanner = true;
    SocialSound::instance().onPlaySound("movieResult");
}

void GameEvalController::remove()
{
    Screen::remove();
    _goalList->remove();
    if (std::exchange(_showsBanner, false))
        SocialInfo::instance().removeAdBanner();
}

// The names of a side's parts begin with its letter.
void GameEvalController::showSide(
    const QString& side, const ResultInfo::Team& team, const ResultInfo::Team& other, const QString& color)
{
    part<TextField>(side + "scoreTxt").setText(QString::number(team.total()));
    part<TextField>(side + "TeamNameTxt").setText(team.name);
    showDataPicture(&part(side + "emblemBase"), team.emblem, emblemSize);
    showKitBar(&part(side + "bar"), color);
    showKitSquare(&part(side + "square"), color);
    showRatings(part(side + "List"), team.ratings);
    for (const auto& [name, value] : statistics) {
        const Clip& row = part(name);
        row.part<TextField>(side + "Txt").setText(team.*value);
        showShare(&row.part(side + "Bar"), amountOf(team.*value), amountOf(other.*value), color);
    }
}

void GameEvalController::fillGoal(int i, Clip& row)
{
    const ResultInfo::Goal& goal = _goals[size_t(i)];
    const bool isLeft = goal.team == TEAM_IDX_BLUE;
    row.part<TextField>("timeTxt").setText(QString("%1分").arg(MovieTranslator::frame2GameTime(goal.frame)));
    row.part<TextField>("lshootTxt").setText(isLeft ? goal.scorer : "");
    row.part<TextField>("lassistTxt").setText(isLeft ? goal.assistant : "");
    row.part<TextField>("rshootTxt").setText(isLeft ? "" : goal.scorer);
    row.part<TextField>("rassistTxt").setText(isLeft ? "" : goal.assistant);
}
