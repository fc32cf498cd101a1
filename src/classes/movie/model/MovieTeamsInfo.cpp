#include "classes/movie/model/MovieTeamsInfo.h"

#include "base/Trace.h"
#include "classes/movie/model/Divive.h"

using namespace Config;

namespace {

constexpr int firstPlayerField = 5;
constexpr int fieldsPerPlayer = 20;

void dumpAry(const std::array<int, MovieInitPlayerInfo::statusCount>& values)
{
    for (size_t i = 0; i < values.size(); ++i)
        trace(QString("%1:%2").arg(i).arg(values[i]));
}

MovieInitPlayerInfo readPlayer(const MovieRecord& record, int first)
{
    MovieInitPlayerInfo player{
        record.text(first), record.iid(first + 1), record.integer(first + 2), readPlace(record, first + 3)};
    int field = first + 5;
    for (int& status : player.statuses)
        status = record.integer(field++);
    dumpAry(player.statuses);
    return player;
}

QString readColor(const MovieRecord& record, int index)
{
    static const QStringList kitColors{"black", "blue", "green", "purple", "red", "white", "yellow"};
    const QString color = record.text(index);
    return kitColors.contains(color) ? color : "blue";
}

MovieTeam readTeam(const MovieRecord& record, int side)
{
    const int status = 455 + 4 * side;
    MovieTeam team{
        .name = record.text(445 + side),
        .emblem = record.text(447 + side),
        .color = readColor(record, 453 + side),
        .rank = record.integer(463 + side),
        .status
        = {record.integer(status), record.integer(status + 1), record.integer(status + 2), record.integer(status + 3)},
        .formationId = record.integer(3 + side),
        .formationFileName = record.text(469 + side),
        .strategyId = record.integer(473 + side),
        .strategy = record.text(451 + side),
        .head = record.text(449 + side),
        .headFileName = record.text(467 + side),
        .headCountryFileName = "/flag/" + record.text(471 + side) + ".gif",
    };
    int number = side * PLAYER_NUM;
    for (MovieInitPlayerInfo& player : team.players)
        player = readPlayer(record, firstPlayerField + fieldsPerPlayer * number++);
    return team;
}

} // namespace

MovieTeamsInfo::MovieTeamsInfo(const MovieRecord& record)
    : teams{readTeam(record, TEAM_IDX_BLUE), readTeam(record, TEAM_IDX_RED)},
      score(readScore(record)),
      galaxyName(Divive::getName(record.integer(465)))
{
}

QString MovieTeamsInfo::leagueAndPlace(int side, const QString& form) const
{
    return galaxyName.isEmpty() ? QString() : galaxyName + form.arg(teams[side].rank);
}
