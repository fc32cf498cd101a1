#include "classes/movie/view/GameTeamInfo.h"

#include "classes/common/library/DataPicture.h"
#include "classes/common/team/Strategy.h"
#include "classes/movie/model/Formation.h"
#include "classes/movie/model/MovieTeamsInfo.h"
#include "runtime/Library.h"

static const SymbolClass<GameTeamInfo> symbol("TeamInfoPanel");

namespace {

constexpr QSizeF flagSize(30, 20);

// In the order of a match file.
constexpr std::array<const char*, MovieInitPlayerInfo::statusCount> statusKeys{"speed", "power", "stamina", "judgment",
    "mental", "cooperation", "strategy", "pass", "technique", "shoot_saving", "dribble_intuition", "heading_sense",
    "trap_rushout", "passcut_leadership", "tackle_pk"};

Value recordOf(const MovieInitPlayerInfo& player)
{
    Value status = Value::record();
    for (size_t i = 0; i < statusKeys.size(); ++i)
        status.set(statusKeys[i], player.statuses[i]);
    return {{"iid", player.iid}, {"name", player.name}, {"position", player.position}, {"status", status}};
}

TeamProfile profileOf(const MovieTeam& team)
{
    TeamProfile profile{
        .name = team.name,
        .emblem = {{"filename", team.emblem}},
        .head = {{"name", team.head}, {"filename", team.headFileName}},
        .strategy = {{"name", team.strategy}},
        .formation = {{"name", Formation::getNameFormId(team.formationId)}, {"filename", team.formationFileName}},
        .members = Value::list(),
        .badges = TeamProfile::Badges::OwnPosition,
        .givenStatus = team.status,
        .givenStrategyId = team.strategyId,
    };
    for (const MovieInitPlayerInfo& player : team.players)
        profile.members.append(recordOf(player));
    return profile;
}

} // namespace

void GameTeamInfo::update(const MovieTeamsInfo& info, int side, bool isFirst)
{
    const MovieTeam& team = info.teams[side];
    const TeamProfile profile = profileOf(team);
    for (TeamBlock* const block : _blocks)
        block->show(profile);
    _leagueTxt->setText(info.leagueAndPlace(side, "（%1位）"));
    showStretchedPicture(_flagBox, team.headCountryFileName, flagSize);
    _firstMemberBack->setVisible(isFirst);
    _secondMemberBack->setVisible(!isFirst);

    const Fit fit = getStrategyFit(team.strategyId, info.teams[1 - side].strategyId);
    _strategyGood->setVisible(fit == Fit::High);
    _strategyEven->setVisible(fit == Fit::Middle);
    _strategyBad->setVisible(fit == Fit::Low);
}
