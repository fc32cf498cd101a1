// The prediction pool. A round is the first five matches of a section of League A, and has that section's number.
#include "base/MatchProgress.h"
#include "server/Request.h"
#include "server/writes/League.h"

namespace {

constexpr int matchesPerRound = 5;
constexpr int prize = 50000;
constexpr qint64 drawPick = 0;

enum Status { NotHeld = 0, Open = 1, Closed = 2, Decided = 3 };

qint64 currentRound(const Request& request)
{
    return seasonOf(request, leagueA).played + 1;
}

Value withWorldRank(const Value& teams, Value side)
{
    for (const Value& team : teams) {
        if (team["tid"] == side["tid"])
            side.set("world_rank", team["world_rank"]);
    }
    return side;
}

Value sideOf(const Value& team)
{
    return {{"team", Value{{"tid", team["tid"]}, {"name", team["name"]}, {"rank", team["world_rank"]}}},
        {"emblem", Value{{"filename", team["emblem_filename"]}}}, {"result", Value{{"goal", team["goal"]}}}};
}

QString pickKey(int index)
{
    return QString("result%1").arg(index + 1);
}

// The votes of other users favour the club that ranks higher.
Value votesOn(const Value& home, const Value& away, const Value& pick)
{
    const auto isPicked = [&](qint64 value) { return int(!pick.isNothing() && pick.integer() == value); };
    const auto votesFor = [&](const Value& team) {
        return 1500 / (2 + team["world_rank"].integer()) + isPicked(team["tid"].integer());
    };
    return {{"team1", votesFor(home)}, {"even", 130 + isPicked(drawPick)}, {"team2", votesFor(away)}};
}

QString votePath(qint64 round)
{
    return QString("world/pool/votes/round%1").arg(round);
}

Value picksOf(const Request& request, qint64 round)
{
    const QString path = votePath(round);
    return request.has(path) ? request.read(path) : Value::record();
}

Value scheduleOf(Request& request, qint64 round)
{
    request.args.set("galaxy_id", leagueA);
    request.args.set("section_id", round);
    const Value board = *Command::find("DOZID.readGalaxyLeagueContents")->run(request);
    const Value picks = picksOf(request, round);
    const Value teams = request.read("user/league/*team");
    Value schedule = Value::list();
    for (int i = 0; i < std::min(matchesPerRound, int(board["list"].size())); ++i) {
        const Value& fixture = board["list"][i];
        const Value home = withWorldRank(teams, fixture["teams"][0]);
        const Value away = withWorldRank(teams, fixture["teams"][1]);
        schedule.append({{"date", fixture["date"]}, {"team1", sideOf(home)}, {"team2", sideOf(away)},
            {"vote_count", votesOn(home, away, picks[pickKey(i)])},
            {"is_end", int(progressOf(fixture) == MatchProgress::Finished)}});
    }
    return schedule;
}

Status statusOf(const Request& request, qint64 round)
{
    if (!request.read("readGroundInfo/events/calcio").truth())
        return NotHeld;
    if (round != currentRound(request))
        return Decided;
    return picksOf(request, round).entries().empty() ? Open : Closed;
}

Value readRound(Request& request)
{
    const qint64 current = currentRound(request);
    const qint64 round = request.args.contains("bid") ? request.args["bid"].integer() : current;
    if (round < 1 || round > current)
        throw Refusal{"この大会は見つかりません。"};
    const Value schedule = scheduleOf(request, round);
    return {{"status", int(statusOf(request, round))}, {"bid", round}, {"prize", QString("%1QN$").arg(prize)},
        {"limit_date", schedule[0]["date"]}, {"schedule", schedule}, {"user", picksOf(request, round)}};
}

void vote(Request& request)
{
    const qint64 round = request.args["bid"].integer();
    if (statusOf(request, round) != Open)
        throw Refusal{"この大会には投票できません。"};
    Value picks = Value::record();
    for (int i = 0; const Value& match : scheduleOf(request, round)) {
        const QString key = pickKey(i++);
        const qint64 pick = request.args[key].integer();
        if (pick != drawPick && pick != match["team1"]["team"]["tid"].integer()
            && pick != match["team2"]["team"]["tid"].integer())
            throw Refusal{"投票の内容が正しくありません。"};
        picks.set(key, pick);
    }
    request.set(votePath(round), picks);
}

qint64 rightPickOf(const Value& match)
{
    const qint64 lead = match["team1"]["result"]["goal"].integer() - match["team2"]["result"]["goal"].integer();
    return lead == 0 ? drawPick : match[lead > 0 ? "team1" : "team2"]["team"]["tid"].integer();
}

// `hit_rate` is that of the user's own picks.
Value readHistory(Request& request)
{
    Value list = Value::list();
    int picked = 0;
    int hits = 0;
    for (qint64 round = currentRound(request) - 1; round > 0; --round) {
        const Value schedule = scheduleOf(request, round);
        const Value picks = picksOf(request, round);
        const int count = int(picks.entries().size());
        picked += count;
        for (int i = 0; i < count; ++i)
            hits += picks[pickKey(i)].integer() == rightPickOf(schedule[i]);
        list.append({{"num", round}, {"bid", round}, {"date", schedule[0]["date"]}, {"hit_count", 3 + round * 7 % 16}});
    }
    return {{"hit_rate", picked == 0 ? 0 : 100 * hits / picked}, {"list", list}};
}

const Command commands[] = {
    {"DOZID.readCalcioInfo", {}, readRound},
    {"DOZID.writeCalcioInfo", {"bid", "result1", "result2", "result3", "result4", "result5"}, vote},
    {"DOZID.readCalcioHistory", {}, readHistory},
};

} // namespace
