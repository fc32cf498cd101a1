#include "classes/movie/controller/GameResultController.h"

#include "classes/common/library/DataPicture.h"
#include "classes/common/library/LibraryPicture.h"
#include "runtime/Tween.h"

using namespace Config;

static const SymbolClass<GameResultController> symbol("GameResultMC");

constexpr Seconds fadeTime = 1s;
constexpr Seconds holdTime = 5s;
constexpr QSizeF emblemSize(140, 140);

void GameResultController::init(
    const ResultInfo& result, const MovieTeamsInfo& info, bool isFirst, const Handler<>& onEnd)
{
    _titleTxt->setText(isFirst ? "前半終了" : "後半終了");
    showSide("l", result.teams[TEAM_IDX_BLUE], info.teams[TEAM_IDX_BLUE].color, result.halfTime);
    showSide("r", result.teams[TEAM_IDX_RED], info.teams[TEAM_IDX_RED].color, result.halfTime);
    showShootOut(result);

    setOpacity(0);
    tween(this, fadeTime, {.opacity = 1, .ease = Ease::Linear});
    tween(_content, fadeTime, {.opacity = 0, .ease = Ease::Linear, .delay = fadeTime + holdTime}, {this, onEnd});
}

// The names of a side's parts begin with its letter.
void GameResultController::showSide(
    const QString& side, const ResultInfo::Team& team, const QString& color, bool halfTime)
{
    _content->part<TextField>("first." + side + "Txt").setText(team.firstGoals);
    _content->part<TextField>("second." + side + "Txt").setText(halfTime ? "-" : QString::number(team.secondGoals));
    _content->part<TextField>(side + "totalTxt").setText(team.total());
    _content->part<TextField>(side + "literacyTxt").setText(team.name);
    showDataPicture(&_content->part(side + "emblemBase"), team.emblem, emblemSize);
    showLibraryPicture(&_content->part(side + "TeamNameBack"), "CommonTeamColorBar" + color);
}

void GameResultController::showShootOut(const ResultInfo& result)
{
    const std::optional<int> winner = result.shootOut.winner();
    _shootOut->setVisible(winner.has_value());
    if (!winner)
        return;
    const QString& name = result.teams[size_t(*winner)].name;
    _shootOut->part<TextField>("outcomeTxt")
        .setText(QString("PK戦 %1　%2の勝利").arg(scoreText(result.shootOut.score()), name));
}
