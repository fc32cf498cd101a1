#include "classes/movie/controller/GameEvalController.h"

#include "classes/movie/model/MovieTranslator.h"
#include "sound/SocialSound.h"

using namespace Config;

static const SymbolClass<GameEvalController> symbol("GameEvalMC");

namespace {

MatchSheet::Side sideOf(const ResultInfo::Team& team, const QString& color)
{
    return {.name = team.name,
        .emblem = team.emblem,
        .color = color,
        .score = QString::number(team.total()),
        .figures = {team.possession, team.shots, team.corners, team.passes, team.cuts},
        .ratings = {team.ratings.begin(), team.ratings.end()}};
}

std::vector<MatchSheet::Goal> goalsOf(const ResultInfo& result)
{
    std::vector<MatchSheet::Goal> goals;
    for (const auto& [frame, team, scorer, assistant] : result.goals)
        goals.push_back({MovieTranslator::frame2GameTime(frame), team == TEAM_IDX_BLUE, scorer, assistant});
    return goals;
}

} // namespace

void GameEvalController::init(const ResultInfo& result, const MovieTeamsInfo& info, const Handler<>& onClose)
{
    const auto side = [&](size_t index) { return sideOf(result.teams[index], info.teams[index].color); };
    show({.sides = {side(TEAM_IDX_BLUE), side(TEAM_IDX_RED)},
        .manOfTheMatch = result.manOfTheMatch,
        .goals = goalsOf(result)});
    showShootOut(result.shootOut);
    _closeBtn->onExecute({this, onClose});
    SocialSound::instance().onPlaySound("movieResult");
}

void GameEvalController::showShootOut(const ShootOutInfo& shootOut)
{
    _shootOut->setVisible(shootOut.winner().has_value());
    _shootOut->part<TextField>("scoreTxt").setText("PK " + scoreText(shootOut.score()));
    _shootOut->part("lWinner").setVisible(shootOut.winner() == TEAM_IDX_BLUE);
    _shootOut->part("rWinner").setVisible(shootOut.winner() == TEAM_IDX_RED);
}
