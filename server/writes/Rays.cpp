// The two cups of the second series (replies/rays/). The winner of a match stays on and meets the next challenger, in
// whose eleven the user may take a place.
#include "base/MatchProgress.h"
#include "server/MatchFiles.h"
#include "server/writes/League.h"
#include "server/writes/Tactics.h"

namespace {

using enum MatchProgress;

constexpr int guestSlot = 5; // the user's slot before they have entered
constexpr int eleven = 11;

Value cupOf(const Request& request)
{
    return request.read("rays/{args/rays_type}");
}

Value playedMatches(const Request& request)
{
    return request.read("movie/offered/" + cupOf(request)["movie_type"].text());
}

Value clubOf(const Request& request, const Value& tid)
{
    return request.read("user/league/tid=" + tid.text());
}

Value sheetOf(const Value& club, qint64 winCount = 0)
{
    const Value team{{"tid", club["tid"]}, {"head", club["head"]}, {"strategy", club["strategy"]},
        {"formation", club["formation"]}, {"win_count", winCount}};
    return {{"team", team}, {"players", club["stamem"]}, {"default_positions", club["default_positions"]}};
}

QString entryPath(const Value& match)
{
    return QString("world/rays/entries/mid%1").arg(match["mid"].integer());
}

Value openMatch(const Request& request, const QString& key)
{
    const QString path = QString("rays/{args/rays_type}/schedule/%1={args/%1}").arg(key);
    if (!request.has(path))
        throw Refusal{"この試合の受付は終了しました。"};
    return request.read(path);
}

// The challenging club, with the user in one of its slots. If it is the user's own club, they play for it anyway.
Value joinedTeam(const Request& request, const Value& match)
{
    Value club = clubOf(request, match["tid"]);
    if (club["tid"] == request.read("world/players/main/tid"))
        return club;
    const int slot = request.has(entryPath(match)) ? int(request.read(entryPath(match)).integer()) : guestSlot;
    Value user = request.read("world/players/main");
    user.set("num", slot);
    club.edit("stamem").edit(slot) = user;
    return club;
}

struct Champion {
    Value tid;
    qint64 winCount = 0;
};

Champion championOf(const Request& request)
{
    Champion champion;
    for (const Value& match : playedMatches(request)) {
        if (match["is_half_time"].truth())
            break;
        const Value& winner
            = match[match["home_goal"].integer() > match["away_goal"].integer() ? "home_tid" : "away_tid"];
        champion = {winner, winner == champion.tid ? champion.winCount + 1 : 1};
    }
    return champion;
}

Value readInfo(Request& request)
{
    const Value cup = cupOf(request);
    const Champion champion = championOf(request);
    Value schedules = Value::list();
    for (const Value& match : cup["schedule"])
        schedules.append(
            {{"mid", match["mid"]}, {"date", match["date"]}, {"is_self", int(request.has(entryPath(match)))}});
    Value reply = sheetOf(clubOf(request, champion.tid), champion.winCount);
    reply.set("end_date", cup["end_date"]);
    reply.set("is_end", cup["is_end"]);
    reply.set("schedules", schedules);
    return reply;
}

Value rowOf(const Value& match, MatchProgress progress, int ownSide, const Value& homeName, const Value& awayName)
{
    const bool isOver = progress == Finished;
    const Value home{{"name", homeName}, {"goal", isOver ? match["home_goal"] : 0}};
    const Value away{{"name", awayName}, {"goal", isOver ? match["away_goal"] : 0}};
    return {{"mid", match["mid"]}, {"date", match["date"]}, {"progress", qint64(progress)}, {"has_movie", isOver},
        {"is_self", ownSide}, {"teams", Value::list({home, away})}};
}

Value readContents(Request& request)
{
    const Value own = request.read("world/players/main/tid");
    const auto nameOf = [&](const Value& tid) { return request.read("user/league/tid=" + tid.text() + "/name"); };
    Value list = Value::list();
    for (const Value& match : playedMatches(request)) {
        const int ownSide = match["home_tid"] == own ? 1 : match["away_tid"] == own ? 2 : 0;
        list.append(rowOf(match, match["is_half_time"].truth() ? HalfTime : Finished, ownSide,
            nameOf(match["home_tid"]), nameOf(match["away_tid"])));
    }
    for (const Value& match : request.read("rays/{args/rays_type}/schedule"))
        list.append(
            rowOf(match, Preparation, request.has(entryPath(match)) ? 2 : 0, "チャンピオン", nameOf(match["tid"])));
    return {{"list", list}};
}

Value readResult(Request& request)
{
    request.args.set("type", cupOf(request)["movie_type"]);
    return makeResult(request.storedMatches(), request.read("movie/match"));
}

Value readSchedule(Request& request)
{
    const Value match = openMatch(request, "mid");
    return sheetOf(request.has(entryPath(match)) ? joinedTeam(request, match) : clubOf(request, match["tid"]));
}

void writeEntry(Request& request)
{
    const QString path = entryPath(openMatch(request, "mid"));
    const qint64 slot = request.args["num"].integer();
    if (request.has(path))
        throw Refusal{"この試合にはすでにエントリーしています。"};
    if (slot < 0 || slot >= eleven)
        throw Refusal{"そのポジションにはエントリーできません。"};
    request.set(path, slot);
}

QString occasionOf(const Value& match)
{
    return "rays" + match["mid"].text();
}

Value readStamem(Request& request)
{
    const Value match = openMatch(request, "tid");
    return readPointsOf(request, occasionOf(match), joinedTeam(request, match));
}

void writePosition(Request& request)
{
    const Value match = openMatch(request, "mid");
    const Value moved{{"iid", request.read("world/players/main/iid")}, {"posx", request.args["posx"]},
        {"posy", request.args["posy"]}};
    request.args.set("stamems", Value::list({moved}));
    writePointsOf(request, occasionOf(match), joinedTeam(request, match));
}

Value pastChampions(const Request& request)
{
    return ranked(cupOf(request)["champions"].items(), [](const Value& one) { return one["win_count"].integer(); });
}

Value readChampionList(Request& request)
{
    return {{"list", pastChampions(request)}};
}

Value readBestChampion(Request& request)
{
    const Value best = pastChampions(request)[0];
    const Value club = clubOf(request, best["tid"]);
    Value reply = sheetOf(club, best["win_count"].integer());
    reply.set("date", best["date"]);
    reply.set("explanation",
        QString("第%1回大会を制した%2。この連勝記録は、まだ誰にも破られていません。")
            .arg(best["nid"].text(), club["name"].text()));
    return reply;
}

Value readPastChampion(Request& request)
{
    const Value champion = request.read("rays/{args/rays_type}/champions/nid={args/nid}");
    return sheetOf(clubOf(request, champion["tid"]), champion["win_count"].integer());
}

const Command commands[] = {
    {"DOZID.readRaysInfo", {"rays_type"}, readInfo},
    {"DOZID.readRaysContents", {"rays_type"}, readContents},
    {"DOZID.readRaysResult", {"rays_type", "mid"}, readResult},
    {"DOZID.readRaysSchedule", {"rays_type", "mid"}, readSchedule},
    {"DOZID.writeEntryRaysPlayer", {"rays_type", "mid", "num"}, writeEntry},
    {"DOZID.readRaysStamem", {"rays_type", "tid"}, readStamem},
    {"DOZID.writeChangeRaysPlayerPosition", {"rays_type", "mid", "posx", "posy"}, writePosition},
    {"DOZID.readRaysChampionTeamList", {"rays_type"}, readChampionList},
    {"DOZID.readRaysChampionTeamBest", {"rays_type"}, readBestChampion},
    {"DOZID.readRaysRankingTeam", {"rays_type", "tid", "nid"}, readPastChampion},
};

} // namespace
