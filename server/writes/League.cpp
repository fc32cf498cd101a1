// The league's board. Every league shows the cast's season, so that a match is the same everywhere. Other leagues are
// some sections behind the user's, and last week's ended early.
#include "server/writes/League.h"

#include "base/MatchProgress.h"
#include "qn/util/Rates.h"

namespace {

using enum MatchProgress;

constexpr int sectionsPerDay = 3;
constexpr int daysPerWeek = 7;
constexpr int firstHour = 12;
constexpr int hoursBetweenSections = 4;
constexpr int pointsForWin = 3;
constexpr int mostSectionsBehind = 4;
constexpr int elevenSize = 11;

struct League {
    qint64 id;
    int played; // sections
    bool isOwn;
    bool isOver;
};

League leagueOf(const Request& request, const Value& args)
{
    const Value own = request.read("cast/table");
    const int played = int(own["section_id"].integer());
    const qint64 id = (args.contains("galaxy_id") ? args : own)["galaxy_id"].integer();
    if (args["is_last_week"].truth())
        return {id, played - 1, false, true};
    if (id == own["galaxy_id"].integer())
        return {id, played, true, false};
    return {id, played - 1 - int(id / 100000 + id) % mostSectionsBehind, false, false};
}

Value teamOf(const Value& teams, const Value& tid)
{
    const auto team = std::find_if(teams.begin(), teams.end(), [&](const Value& one) { return one["tid"] == tid; });
    if (team == teams.end())
        throw ServerFault("there is no club " + tid.text());
    return {{"tid", tid}, {"name", (*team)["name"]}, {"emblem_filename", (*team)["emblem_filename"]}};
}

Value rowOf(Value team, const Value& matches, int played)
{
    qint64 win = 0, draw = 0, lost = 0, goal = 0, goaled = 0, perfect = 0;
    for (const Value& match : matches) {
        const bool atHome = match["home_tid"] == team["tid"];
        if (match["section_id"].integer() > played || (!atHome && match["away_tid"] != team["tid"]))
            continue;
        const qint64 own = match[atHome ? "home_goal" : "away_goal"].integer();
        const qint64 other = match[atHome ? "away_goal" : "home_goal"].integer();
        ++(own > other ? win : own < other ? lost : draw);
        goal += own;
        goaled += other;
        perfect += other == 0;
    }
    return {{"tid", team["tid"]}, {"name", team["name"]}, {"emblem_filename", team["emblem_filename"]},
        {"win_point", pointsForWin * win + draw}, {"win", win}, {"draw", draw}, {"lost", lost}, {"goal", goal},
        {"goaled", goaled}, {"getlost", goal - goaled}, {"perfect", perfect}};
}

Value tableOf(const Request& request, const League& league)
{
    const Value matches = request.read("cast/fixtures");
    std::vector<Value> rows;
    for (const Value& team : request.read("user/league/*team"))
        rows.push_back(rowOf(team, matches, league.played));
    return ranked(std::move(rows), [](const Value& row) {
        return std::tuple(
            row["win_point"].integer(), row["getlost"].integer(), row["goal"].integer(), -row["tid"].integer());
    });
}

Value readRanking(Request& request)
{
    const League league = leagueOf(request, request.args);
    return {{"galaxy_id", league.id}, {"section_id", league.played}, {"teams", tableOf(request, league)}};
}

// The time of a section that is `ahead` sections from the user's next match. It is never after the day of that match,
// and never before that day or today, whichever is earlier.
QDateTime besideNextMatch(const Value& next, int ahead)
{
    const QDateTime start = QDateTime::fromString(next["first_date"].text(), timeForm);
    const QDateTime earliest = std::min(start.date(), steadyTime().date()).startOfDay();
    return std::clamp(start.addSecs(ahead * hoursBetweenSections * 3600), earliest, start.date().endOfDay());
}

// The user's league is in the middle of a day's sections. The others played until yesterday and go on tomorrow.
QDateTime dateOf(const Value& next, const League& league, int section)
{
    const int ahead = section - league.played - 1;
    const int place = ahead + (league.isOwn ? league.played % sectionsPerDay : 0);
    const int ofItsDay = (place % sectionsPerDay + sectionsPerDay) % sectionsPerDay;
    int days = (place - ofItsDay) / sectionsPerDay;
    if (league.isOwn && days == 0)
        return besideNextMatch(next, ahead);
    if (league.isOver)
        days -= daysPerWeek;
    else if (!league.isOwn && days >= 0)
        ++days;
    return QDateTime(steadyTime().date().addDays(days), QTime(firstHour + ofItsDay * hoursBetweenSections, 0));
}

Value readContents(Request& request)
{
    const League league = leagueOf(request, request.args);
    const int section = int(request.args["section_id"].integer());
    const Value next = request.read("readGroundInfo/galaxy");
    const Value teams = request.read("user/league/*team");
    const bool isNext = league.isOwn && section == league.played + 1;
    const MatchProgress progress = section <= league.played ? Finished : isNext ? progressOf(next) : Preparation;
    const bool isOver = progress == Finished;
    const QString date = dateOf(next, league, section).toString(timeForm);

    Value list = Value::list();
    for (const Value& match : request.read("user/fixtures")) {
        if (match["section_id"].integer() != section || (league.isOver && !isOver))
            continue;
        Value sides = Value::list();
        for (const QString side : {"home", "away"}) {
            Value team = teamOf(teams, match[side + "_tid"]);
            team.set("goal", isOver ? match[side + "_goal"].integer() : 0);
            sides.append(team);
        }
        list.append({{"mid", match["mid"]}, {"date", date}, {"progress", qint64(progress)}, {"has_movie", isOver},
            {"teams", sides}});
    }
    return {{"list", list}};
}

// A ranking of players. A player's figure is a share of their club's `figure`: the `percent` of their slot.
struct Record {
    const char* figure;
    std::array<int, elevenSize> percent;

    int percentOf(const Value& player) const { return percent.at(size_t(player["num"].integer())); }
    qint64 figureOf(const Value& player) const { return player["team"][figure].integer() * percentOf(player) / 100; }
};

constexpr Record goals{"goal", {42, 24, 16, 10, 8}};
constexpr Record assists{"goal", {0, 12, 16, 34, 22, 12}};
constexpr Record defenders{"perfect", {0, 0, 0, 0, 0, 0, 0, 100, 100, 100}};
constexpr Record keepers{"perfect", {0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 100}};

double evaluationOf(const Value& player, const Value& team)
{
    return (720 - 12 * team["rank"].integer() + player["iid"].integer() * 37 % 60) / 100.0;
}

// The starting players of all clubs, each with `team`, its club's row of the table, and `eval`.
std::vector<Value> playersOf(const Request& request, const League& league)
{
    std::vector<Value> players;
    for (const Value& team : tableOf(request, league)) {
        for (const Value& player : request.read("user/league/tid=" + team["tid"].text() + "/stamem")) {
            players.push_back({{"name", player["name"]}, {"position", player["position"]}, {"num", player["num"]},
                {"iid", player["iid"]}, {"team", team}, {"eval", evaluationOf(player, team)}});
        }
    }
    return players;
}

template <const Record& record>
Value readRecord(Request& request)
{
    const League league = leagueOf(request, request.args);
    std::vector<Value> rows;
    for (const Value& player : playersOf(request, league)) {
        if (record.percentOf(player) == 0)
            continue;
        const qint64 figure = record.figureOf(player);
        rows.push_back({{"name", player["name"]}, {"game_count", league.played}, {"val", figure},
            {"rate", averageText(double(figure), league.played, 2)}, {"eval", player["eval"]},
            {"emblem_filename", player["team"]["emblem_filename"]}});
    }
    const auto merit = [](const Value& row) { return std::pair(row["val"].integer(), row["eval"].number()); };
    return {{"players", ranked(std::move(rows), merit)}};
}

Value readBest11(Request& request)
{
    const Value players = ranked(playersOf(request, leagueOf(request, request.args)),
        [](const Value& player) { return player["eval"].number(); });
    Value eleven = Value::list();
    for (int position = 0; position < elevenSize; ++position) {
        const auto playsThere = [=](const Value& player) { return player["position"].integer() == position; };
        if (const auto best = std::find_if(players.begin(), players.end(), playsThere); best != players.end())
            eleven.append({{"name", (*best)["name"]}, {"position", position}});
    }
    return {{"players", eleven}, {"mom", players[0]["name"]}};
}

const Command rankingCommand("DOZID.readGalaxyLeagueRanking", {}, readRanking);
const Command contentsCommand("DOZID.readGalaxyLeagueContents", {"galaxy_id", "section_id"}, readContents);
const Command goalCommand("DOZID.readGalaxyLeagueRankingPlayerGoal", {"galaxy_id"}, readRecord<goals>);
const Command assistCommand("DOZID.readGalaxyLeagueRankingPlayerAssist", {"galaxy_id"}, readRecord<assists>);
const Command defenderCommand("DOZID.readGalaxyLeagueRankingPlayerBestDF", {"galaxy_id"}, readRecord<defenders>);
const Command keeperCommand("DOZID.readGalaxyLeagueRankingPlayerBestGK", {"galaxy_id"}, readRecord<keepers>);
const Command best11Command("DOZID.readGalaxyLeagueRankingPlayerBest11", {"galaxy_id"}, readBest11);

} // namespace

Season seasonOf(const Request& request, qint64 galaxyId)
{
    const League league = leagueOf(request, {{"galaxy_id", galaxyId}});
    Season season{league.played, tableOf(request, league), playersOf(request, league)};
    for (Value& player : season.players) {
        player.set("goal", goals.figureOf(player));
        player.set("assist", assists.figureOf(player));
    }
    return season;
}
