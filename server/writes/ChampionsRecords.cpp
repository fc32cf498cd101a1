// The rankings and the past champions of the champions cup. The rankings add up the results of finished matches;
// `cup/titles` has the champions of earlier years.
#include "base/Position.h"
#include "server/MatchFiles.h"
#include "server/writes/ChampionsCup.h"
#include "server/writes/League.h"

#include <array>
#include <map>
#include <set>

namespace {

using Cup = ChampionsCup;

constexpr size_t eleven = 11;
constexpr int mostRows = 30;
constexpr int firstDefender = 7;

struct Figures {
    int games = 0, goals = 0, assists = 0, cleanSheets = 0;
    double eval = 0;

    int points() const { return int(eval) + 3 * goals + 2 * assists; }
    void add(const Figures& more)
    {
        games += more.games;
        goals += more.goals;
        assists += more.assists;
        cleanSheets += more.cleanSheets;
        eval += more.eval;
    }
};

using ElevenFigures = std::array<Figures, eleven>; // by slot

ElevenFigures figuresOf(const Value& result, int side)
{
    const Value& team = result["teams"][side];
    ElevenFigures figures;
    for (size_t slot = 0; slot < eleven; ++slot) {
        const Value& player = team["players"][int(slot)];
        const auto times = [&](const char* deed) {
            return int(std::ranges::count_if(result["goals"].items(),
                [&](const Value& goal) { return goal["tid"] == team["tid"] && goal[deed] == player["name"]; }));
        };
        figures[slot] = {1, times("shoot_name"), times("assist_name"), result["teams"][1 - side]["goal"].integer() == 0,
            player["eval"].number()};
    }
    return figures;
}

// The figures of the home and the away team, cached by score: matches with the same score are the same stored match.
const std::array<ElevenFigures, 2>& figuresOf(Request& request, const Cup::Match& played)
{
    thread_local std::map<std::pair<int, int>, std::array<ElevenFigures, 2>> byScore;
    const std::pair score(played.homeGoal, played.awayGoal);
    if (!byScore.contains(score)) {
        const Value match{{"home", request.read("cup/sides/0")}, {"away", request.read("cup/sides/1")},
            {"home_goal", score.first}, {"away_goal", score.second},
            {"stored", request.read(QString("movie/stored/%1-%2").arg(score.first).arg(score.second))}};
        const Value result = makeResult(request.storedMatches(), match);
        byScore[score] = {figuresOf(result, 0), figuresOf(result, 1)};
    }
    return byScore[score];
}

// Everybody who has played so far.
class Players {
public:
    using Count = int (*)(const Figures&);

    explicit Players(Request& request) : _cup(request)
    {
        std::map<int, ElevenFigures> bySeat;
        for (const Cup::Match& match : _cup.matches()) {
            if (!_cup.isOver(match))
                continue;
            const auto& [home, away] = figuresOf(request, match);
            for (size_t slot = 0; slot < eleven; ++slot) {
                bySeat[match.home][slot].add(home[slot]);
                bySeat[match.away][slot].add(away[slot]);
            }
        }
        std::map<qint64, Value> elevens;
        for (const Value& club : request.read("user/league"))
            elevens[club["tid"].integer()] = club["stamem"];
        for (const auto& [seat, figures] : bySeat) {
            const Value& stamem = elevens[_cup.lender(seat)["tid"].integer()];
            for (size_t slot = 0; slot < eleven; ++slot)
                _all.push_back({seat, stamem[int(slot)], figures[slot]});
        }
    }

    // The best players of these positions. A player borrowed by several guests is listed once, with the best result.
    Value ranking(Count count, qint64 firstPosition = 0, qint64 lastPosition = goalkeeperPosition) const
    {
        std::vector<const Player*> sorted;
        for (const Player& player : _all) {
            const qint64 position = player.record["position"].integer();
            if (position >= firstPosition && position <= lastPosition)
                sorted.push_back(&player);
        }
        std::ranges::stable_sort(sorted, std::greater(),
            [=](const Player* player) { return std::pair(count(player->figures), player->figures.eval); });

        Value rows = Value::list();
        std::set<qint64> listed;
        for (const Player* player : sorted) {
            if (rows.size() < mostRows && listed.insert(player->record["iid"].integer()).second)
                rows.append(rowOf(*player, rows.size() + 1, count(player->figures)));
        }
        return rows;
    }

    const Cup& cup() const { return _cup; }

private:
    struct Player {
        int seat;
        Value record;
        Figures figures;
    };

    Value rowOf(const Player& player, int rank, int count) const
    {
        const Value team = _cup.team(player.seat);
        return {{"rank", rank}, {"name", player.record["name"]}, {"tid", team["tid"]},
            {"emblem", Value{{"filename", team["emblem_filename"]}}}, {"game_count", player.figures.games},
            {"count", count}, {"eval", player.figures.eval}};
    }

    const Cup _cup;
    std::vector<Player> _all;
};

int pointsOf(const Figures& figures)
{
    return figures.points();
}

int cleanSheetsOf(const Figures& figures)
{
    return figures.cleanSheets;
}

Value scorers(const Players& players)
{
    return players.ranking([](const Figures& figures) { return figures.goals; });
}

Value providers(const Players& players)
{
    return players.ranking([](const Figures& figures) { return figures.assists; });
}

Value defenders(const Players& players)
{
    return players.ranking(cleanSheetsOf, firstDefender, goalkeeperPosition - 1);
}

Value keepers(const Players& players)
{
    return players.ranking(cleanSheetsOf, goalkeeperPosition);
}

template <Value (*ranking)(const Players&)>
Value readRanking(Request& request)
{
    return {{"list", ranking(Players(request))}};
}

Value readPosition(Request& request)
{
    const qint64 position = request.args["position"].integer();
    return {{"list", Players(request).ranking(pointsOf, position, position)}};
}

Value readBestEleven(Request& request)
{
    const Players players(request);
    Value best = Value::list();
    for (int position = goalkeeperPosition; position >= 0; --position) {
        if (const Value rows = players.ranking(pointsOf, position, position); rows.size() > 0)
            best.append({{"name", rows[0]["name"]}});
    }
    return {{"mom", players.ranking(pointsOf)[0]["name"].text()}, {"players", best}};
}

Value championsOf(const Request& request, const Cup& cup)
{
    std::map<qint64, qint64> titles;
    for (const Value& club : request.read("cup/titles"))
        titles[club["tid"].integer()] = club["count"].integer();
    if (const Cup::Match& final = cup.matches().back(); cup.isOver(final))
        ++titles[cup.team(final.winner)["tid"].integer()];

    std::vector<Value> rows;
    for (const auto& [tid, count] : titles) {
        const Value club = request.read(QString("user/league/tid=%1").arg(tid));
        rows.push_back({{"tid", tid}, {"name", club["name"]}, {"count", count}, {"emblem", club["emblem"]}});
    }
    return ranked(std::move(rows), [](const Value& row) { return row["count"].integer(); });
}

Value readHistory(Request& request)
{
    const Players players(request);
    const auto leader = [&](Value (*ranking)(const Players&)) {
        return Value{{"name", ranking(players)[0]["name"].text()}};
    };
    return {{"champions", championsOf(request, players.cup())}, {"goal", leader(scorers)},
        {"assist", leader(providers)}, {"bestdf", leader(defenders)}, {"bestgk", leader(keepers)}};
}

const Command commands[] = {
    {"DOZID.readChampionsCupHistory", {}, readHistory},
    {"DOZID.readChampionsCupRankingGoal", {}, readRanking<scorers>},
    {"DOZID.readChampionsCupRankingAssist", {}, readRanking<providers>},
    {"DOZID.readChampionsCupRankingBestDF", {}, readRanking<defenders>},
    {"DOZID.readChampionsCupRankingBestGK", {}, readRanking<keepers>},
    {"DOZID.readChampionsCupRankingPosition", {"position"}, readPosition},
    {"DOZID.readChampionsCupRankingBest11", {}, readBestEleven},
};

} // namespace
