// The players' individual tactics, and where the starting members stand.
#include "server/writes/Tactics.h"

#include "server/writes/Patterns.h"

#include <cmath>

namespace {

// How far a player may stand from the point of their slot. This is the range for the highest `strategy`; only the
// client narrows it for the others.
constexpr double reachX = 83;
constexpr double reachY = 138;

// The user may instruct only their own players and the club's default players.
void requireOwn(const Request& request, qint64 iid)
{
    const QString player = QString("/iid=%1").arg(iid);
    const bool isDefault = request.has("user/squad" + player) && request.read("user/squad" + player)["is_npc"].truth();
    if (!isDefault && !request.has("user/players" + player))
        throw Refusal{"この選手の設定は変更できません。"};
}

QString tacticPath(const Request& request)
{
    const Value iid = request.args.contains("iid") ? request.args["iid"] : request.read("world/players/main/iid");
    requireOwn(request, iid.integer());
    return QString("world/tactics/players/iid%1").arg(iid.integer());
}

Value readTactics(const Request& request, const QString& path)
{
    Value player{{"tactics", 0}, {"tactics_rate", 50}};
    if (request.has(path))
        player = request.read(path);
    return {{"tactics", request.read("cast/tactics")}, {"player", player}};
}

void writeTactics(Request& request, const QString& path)
{
    const qint64 rate = request.args["rate"].integer();
    if (!request.has("cast/tactics/bid={args/bid}") || rate < 0 || rate > 100)
        throw Refusal{"この戦略は設定できません。"};
    request.set(path, {{"tactics", request.args["bid"].integer()}, {"tactics_rate", rate}});
}

// An eleven in a formation. The players' points are stored for each occasion and formation.
struct LineUp {
    QString occasion;
    Value club;
    Value formation;

    QString pointPath(const Value& member) const
    {
        return QString("world/tactics/points/%1_%2_%3_%4")
            .arg(occasion, formation["fid"].text(), member["num"].text(), member["iid"].text());
    }
    const Value& slotPoint(const Value& member) const
    {
        return formation["default_coords"][int(member["num"].integer())];
    }
};

LineUp lineUpOf(
    const Request& request, const QString& occasion, const Value& club, const QString& formation = "formation")
{
    return {occasion, club, request.read("cast/formations/fid=" + club[formation]["fid"].text())};
}

LineUp lineUp(const Request& request, const QString& occasion, const QString& formation = "formation")
{
    const Value club = request.read(request.args.contains("tid") ? "user/league/tid={args/tid}" : "user/club");
    return lineUpOf(request, occasion, club, formation);
}

LineUp patternLineUp(const Request& request)
{
    const QString formation = patternOf(request);
    LineUp eleven = lineUp(request, formation, formation);
    eleven.club.set("stamem", patternEleven(request));
    return eleven;
}

Value readStamem(const Request& request, const LineUp& eleven)
{
    Value stamem = Value::list();
    for (Value member : eleven.club["stamem"]) {
        const QString path = eleven.pointPath(member);
        const Value point = request.has(path) ? request.read(path) : eleven.slotPoint(member);
        member.set("posx", point[0]);
        member.set("posy", point[1]);
        stamem.append(member);
    }
    const Value user = request.read("world/players/main");
    return {{"stamem", stamem}, {"default_positions", eleven.formation["default_positions"]},
        {"default_coords", eleven.formation["default_coords"]}, {"my_uid", user["uid"]}, {"my_iid", user["iid"]}};
}

void writeStamemPos(Request& request, const LineUp& eleven)
{
    const Value& stamem = eleven.club["stamem"];
    for (const Value& moved : request.args["stamems"]) {
        if (moved.isNothing())
            continue;
        const qint64 iid = moved["iid"].integer();
        const auto member = std::ranges::find(stamem, iid, [](const Value& each) { return each["iid"].integer(); });
        if (member == stamem.end())
            throw Refusal{"スタメンが変更されました。画面を開き直してください。"};
        requireOwn(request, iid);
        const double x = moved["posx"].number(), y = moved["posy"].number();
        const Value& slot = eleven.slotPoint(*member);
        if (!(std::abs(x - slot[0].number()) <= reachX && std::abs(y - slot[1].number()) <= reachY))
            throw Refusal{"その位置には配置できません。"};
        request.set(eleven.pointPath(*member), Value::list({x, y}));
    }
}

LineUp allstarLineUp(const Request& request)
{
    return lineUpOf(request, "allstar", request.read("allstar/sides/tid={args/tid}"));
}

const Command commands[] = {
    {"DOZID.readTeamPlayerTactics", {}, [](Request& r) { return readTactics(r, tacticPath(r)); }},
    {"DOZID.writeTeamPlayerTactics", {"bid", "rate"}, [](Request& r) { writeTactics(r, tacticPath(r)); }},
    {"DOZID.readAllstarPlayerTactics", {}, [](Request& r) { return readTactics(r, "world/allstar/tactic"); }},
    {"DOZID.writeAllstarPlayerTactics", {"bid", "rate"}, [](Request& r) { writeTactics(r, "world/allstar/tactic"); }},
    {"DOZID.readTeamStamem", {}, [](Request& r) { return readStamem(r, lineUp(r, "league")); }},
    {"DOZID.writeTeamStamemPos", {"stamems"}, [](Request& r) { writeStamemPos(r, lineUp(r, "league")); }},
    {"DOZID.readChampionsCupStamem", {}, [](Request& r) { return readStamem(r, lineUp(r, "champions")); }},
    {"DOZID.writeChampionsCupStamemPos", {"stamems"}, [](Request& r) { writeStamemPos(r, lineUp(r, "champions")); }},
    {"DOZID.readAllstarStamem", {"tid"}, [](Request& r) { return readStamem(r, allstarLineUp(r)); }},
    {"DOZID.writeAllstarStamemPos", {"stamems", "tid"}, [](Request& r) { writeStamemPos(r, allstarLineUp(r)); }},
    {"DOZID.readSelectedStamem", {"formation_type"}, [](Request& r) { return readStamem(r, patternLineUp(r)); }},
    {"DOZID.writeSelectedStamemPosition", {"stamems", "formation_type"},
        [](Request& r) { writeStamemPos(r, patternLineUp(r)); }},
};

} // namespace

Value readPointsOf(const Request& request, const QString& occasion, const Value& club)
{
    return readStamem(request, lineUpOf(request, occasion, club));
}

void writePointsOf(Request& request, const QString& occasion, const Value& club)
{
    writeStamemPos(request, lineUpOf(request, occasion, club));
}
