#include "classes/common/team/TeamProfile.h"

#include "social/TeamStatus.h"

TeamProfile TeamProfile::ofInformation(const Value& reply)
{
    const Value& team = reply["team"];
    return {
        .name = team["name"].text(),
        .galaxyId = team["galaxy_id"].integer(),
        .emblem = reply["emblem"],
        .head = reply["head"],
        .strategy = reply["strategy"],
        .formation = reply["formation"],
        .members = reply["stamem"],
        .positions = reply["default_positions"],
        .stadium = reply["stadium"],
        .homeKit = team["home"],
        .awayKit = team["away"],
    };
}

TeamProfile TeamProfile::ofComparison(const Value& side)
{
    TeamProfile team = ofInformation(side);
    team.rank = side["team"]["galaxy_rank"].text();
    team.homePower = int(side["team"]["home_power"].integer());
    return team;
}

TeamProfile TeamProfile::ofEntry(const Value& record)
{
    TeamProfile team = ofInformation(record);
    team.rank = record["team"]["rank"].text();
    team.positions = record["team"]["default_positions"];
    team.positionsCount = record["positions_count"];
    return team;
}

TeamProfile TeamProfile::ofCup(const Value& reply)
{
    const Value& team = reply["team"];
    return {
        .head = team["head"],
        .strategy = team["strategy"],
        .formation = team["formation"],
        .members = reply["players"],
        .positions = reply["default_positions"],
    };
}

StatusSummary TeamProfile::status() const
{
    return givenStatus ? *givenStatus : getTotalTeamStatus(members, head, positions, homePower);
}
