// The town's rankings. Those of league A come from that league's board, those of the world from the user's league, and
// those of practices from the user and their rivals.
#include "server/writes/Rankings.h"

#include "base/Position.h"
#include "server/writes/League.h"

namespace {

constexpr size_t mostRows = 30;
constexpr int firstDefender = 7;
constexpr int defensiveMidfielder = 4;

using Rows = std::vector<Value>;

QString today()
{
    return steadyTime().date().toString(Qt::ISODate);
}

qint64 practicesOfToday(const Request& request)
{
    const Value own = request.read("world/rankings");
    return own["day"].text() == today() ? own["practices"].integer() : 0;
}

// A number below the limit that is always the same for a player: it stands in for figures that no board has.
qint64 lotOf(const Value& player, int limit)
{
    return player["iid"].integer() * 7919 % 1009 % limit;
}

// The best by this figure, then by their evaluation.
Value listOf(Rows rows, const char* figure = "count")
{
    Rows best = ranked(std::move(rows), [=](const Value& row) {
        return std::pair(row[figure].integer(), row["eval"].number());
    }).items();
    best.resize(std::min(best.size(), mostRows));
    return Value::list(std::move(best));
}

// A club's goals and those against it, match by match.
std::vector<std::pair<qint64, qint64>> scoresOf(const Value& team, const Value& fixtures, int played)
{
    std::vector<std::pair<qint64, qint64>> scores;
    for (const Value& match : fixtures) {
        if (match["section_id"].integer() > played)
            continue;
        if (match["home_tid"] == team["tid"])
            scores.emplace_back(match["home_goal"].integer(), match["away_goal"].integer());
        else if (match["away_tid"] == team["tid"])
            scores.emplace_back(match["away_goal"].integer(), match["home_goal"].integer());
    }
    return scores;
}

Value clubRow(const Value& team, qint64 count)
{
    return {{"team", Value{{"tid", team["tid"]}, {"name", team["name"]}}},
        {"emblem", Value{{"filename", team["emblem_filename"]}}}, {"count", count}};
}

// League A's players by `countOf`; only those of one position if the call names one.
template <class Count>
Value playerRanking(const Request& request, Count countOf)
{
    const Season season = seasonOf(request, leagueA);
    Rows rows;
    for (const Value& player : season.players) {
        if (request.args.contains("position") && request.args["position"].integer() != player["position"].integer())
            continue;
        Value row = clubRow(player["team"], countOf(player));
        row.set("user", {{"name", player["name"]}});
        row.set("game_count", season.played);
        row.set("eval", player["eval"].number() * season.played);
        rows.push_back(row);
    }
    return {{"list", listOf(std::move(rows))}};
}

Value readGoals(Request& request)
{
    return playerRanking(request, [](const Value& player) { return player["goal"].integer(); });
}

Value readAssists(Request& request)
{
    return playerRanking(request, [](const Value& player) { return player["assist"].integer(); });
}

qint64 pointsOf(const Value& player)
{
    return qRound(player["eval"].number() * 10) + player["team"]["win_point"].integer();
}

Value readPositions(Request& request)
{
    return playerRanking(request, pointsOf);
}

// Counts the matches in which the player was the best. A formula picks one of the eleven for each win of their club.
qint64 timesBestPlayer(const Value& player)
{
    constexpr int eleven = 11;
    qint64 times = 0;
    for (qint64 win = 0; win < player["team"]["win"].integer(); ++win)
        times += (win / 2 * (player["team"]["rank"].integer() + 2) + player["team"]["rank"].integer() / 3) % eleven
            == player["num"].integer();
    return times;
}

Value readBestPlayers(Request& request)
{
    return playerRanking(request, timesBestPlayer);
}

Value readLegends(Request& request)
{
    return playerRanking(request, [](const Value& player) { return 12 * pointsOf(player) + lotOf(player, 400); });
}

// Ranks the user, whose count is `own`, among the captains of those rivals that have one. They get made-up counts up to
// `limit`.
Value practiceRanking(const Request& request, qint64 own, int limit)
{
    const Value user = request.read("world/players/main");
    const Value team = request.read("user/club/team");
    Rows rows{clubRow(team, own)};
    rows.back().set("user", {{"name", user["name"]}});
    for (const Value& club : request.read("user/rivals")) {
        if (club["captain"]["iid"].integer() == 0)
            continue;
        rows.push_back(clubRow(club["team"], 1 + lotOf(club["captain"], limit)));
        rows.back().set("user", {{"name", club["captain"]["name"]}});
    }
    return {{"list", listOf(std::move(rows))}};
}

Value readPractices(Request& request)
{
    return practiceRanking(request, practicesOfToday(request), 24);
}

Value readStreaks(Request& request)
{
    return practiceRanking(request, request.read("world/rankings/streak").integer(), 9);
}

// Clubs with a count of 0 are left out.
template <class Count>
Value clubRanking(const Season& season, Count countOf)
{
    Rows rows;
    for (const Value& team : season.table) {
        if (const qint64 count = countOf(team))
            rows.push_back(clubRow(team, count));
    }
    return {{"list", listOf(std::move(rows))}};
}

qint64 titlesOf(const Request& request, const Value& team)
{
    return request.read("clubHouse/victories")[team["tid"].text()].integer();
}

Value readTitles(Request& request)
{
    return clubRanking(seasonOf(request, leagueA), [&](const Value& team) { return titlesOf(request, team); });
}

Value readTitlesInARow(Request& request)
{
    const auto longestReign = [&](const Value& team) { return (titlesOf(request, team) + 1) / 2; };
    return clubRanking(seasonOf(request, leagueA), longestReign);
}

Value readWinsInARow(Request& request)
{
    const Season season = seasonOf(request, leagueA);
    const Value fixtures = request.read("cast/fixtures");
    const auto longestRun = [&](const Value& team) {
        qint64 longest = 0, run = 0;
        for (const auto& [own, other] : scoresOf(team, fixtures, season.played))
            longest = std::max(longest, run = own > other ? run + 1 : 0);
        return longest;
    };
    return clubRanking(season, longestRun);
}

qint64 ownLeague(const Request& request)
{
    return request.read("cast/table/galaxy_id").integer();
}

// Adds the dates of the league's week, of which today is the third day.
Value ofThisWeek(const Value& list)
{
    const QDate first = steadyTime().date().addDays(-2);
    return {{"begin_date", first.toString(Qt::ISODate) + " 00:00:00"},
        {"end_date", first.addDays(6).toString(Qt::ISODate) + " 23:59:59"}, {"list", list}};
}

Value readWorldClubs(Request& request)
{
    Rows rows = seasonOf(request, ownLeague(request)).table.items();
    for (Value& row : rows)
        row.set("point", row["win_point"].integer());
    return ofThisWeek(Value::list(std::move(rows)));
}

// Ranks the players of these positions. Each unit of `figure`, such as a goal, gives `points`.
struct WorldRecord {
    const char* figure;
    int points;
    int firstPosition = 0;
    int lastPosition = goalkeeperPosition;
};

constexpr WorldRecord scorers{"goal", 10};
constexpr WorldRecord providers{"assist", 10};
constexpr WorldRecord midfielders{"cut", 2, defensiveMidfielder, defensiveMidfielder};
constexpr WorldRecord defenders{"perfect", 15, firstDefender, goalkeeperPosition - 1};
constexpr WorldRecord keepers{"perfect", 15, goalkeeperPosition};

template <const WorldRecord& record>
Value readWorldPlayers(Request& request)
{
    const qint64 league = ownLeague(request);
    const Season season = seasonOf(request, league);
    const Value fixtures = request.read("cast/fixtures");
    Rows rows;
    for (const Value& player : season.players) {
        const qint64 position = player["position"].integer();
        if (position < record.firstPosition || position > record.lastPosition)
            continue;
        const Value& team = player["team"];
        const qint64 cleanSheets
            = std::ranges::count(scoresOf(team, fixtures, season.played), 0, &std::pair<qint64, qint64>::second);
        Value row{{"name", player["name"]}, {"position", position}, {"tid", team["tid"]},
            {"emblem_filename", team["emblem_filename"]}, {"galaxy_id", league}, {"game_count", season.played},
            {"eval", player["eval"].number() * season.played}, {"goal", player["goal"]}, {"assist", player["assist"]},
            {"perfect", cleanSheets}, {"cut", 20 + lotOf(player, 25)}, {"pass", 150 + lotOf(player, 120)}};
        row.set("point", row[record.figure].integer() * record.points);
        rows.push_back(row);
    }
    return ofThisWeek(listOf(std::move(rows), "point"));
}

Value readLeaders(Request& request)
{
    const auto leader = [&](Value (*read)(Request&), const char* who) { return Value(read(request)["list"][0][who]); };
    return {{"team", Value{{"name", leader(readWorldClubs, "name")}}}, {"practice", leader(readPractices, "user")},
        {"janken", leader(readStreaks, "user")}, {"a_champion", leader(readTitles, "team")},
        {"a_continuous_champion", leader(readTitlesInARow, "team")},
        {"a_continuous_win", leader(readWinsInARow, "team")}, {"a_goal", leader(readGoals, "user")},
        {"a_assist", leader(readAssists, "user")}};
}

const Command commands[] = {
    {"DOZID.readRankingInfo", {}, readLeaders},
    {"DOZID.readGalaxyAGoalRanking", {}, readGoals},
    {"DOZID.readGalaxyAAssistRanking", {}, readAssists},
    {"DOZID.readGalaxyAChampionRanking", {}, readTitles},
    {"DOZID.readGalaxyAContinuousChampionRanking", {}, readTitlesInARow},
    {"DOZID.readGalaxyAContinuousWinRanking", {}, readWinsInARow},
    {"DOZID.readDailyPracticeRanking", {}, readPractices},
    {"DOZID.readPracticeContinuousWinRanking", {}, readStreaks},
    {"DOZID.readGalaxyAPositionRanking", {"position"}, readPositions},
    {"DOZID.readGalaxyAMOMRanking", {"position"}, readBestPlayers},
    {"DOZID.readLegendRanking", {"position"}, readLegends},
    {"DOZID.readTeamRanking", {}, readWorldClubs},
    {"DOZID.readTeamPlayerRankingScore", {}, readWorldPlayers<scorers>},
    {"DOZID.readTeamPlayerRankingAssist", {}, readWorldPlayers<providers>},
    {"DOZID.readTeamPlayerRankingBestDMF", {}, readWorldPlayers<midfielders>},
    {"DOZID.readTeamPlayerRankingBestDF", {}, readWorldPlayers<defenders>},
    {"DOZID.readTeamPlayerRankingBestGK", {}, readWorldPlayers<keepers>},
};

} // namespace

void enterInRankings(Request& request, qint64 streak)
{
    request.set("world/rankings/practices", practicesOfToday(request) + 1);
    request.set("world/rankings/day", today());
    request.set("world/rankings/streak", std::max(streak, request.read("world/rankings/streak").integer()));
}
