// The secretary's changes to the user's club: name, captain, coach, emblem, stadium and kits.
#include "server/writes/ClubSettings.h"

#include "base/Lot.h"
#include "qn/util/TextWidth.h"
#include "server/writes/Patterns.h"

namespace {

constexpr int widestName = 16;
constexpr int candidateCount = 3;
constexpr int supportersPerStep = 1000; // of the home advantage
constexpr int homePowerPerStep = 100;

// The paths of all players of the club, including the user's own.
QStringList membersOf(const Request& request)
{
    QStringList members{"world/players/main"};
    for (const QString list : {"world/players/others", "world/club/stamem", "world/club/players"}) {
        for (int i = 0, count = request.read(list).size(); i < count; ++i)
            members += QString("%1/%2").arg(list).arg(i);
    }
    return members;
}

void checkUnlocked(const Request& request)
{
    if (request.read("world/club/team/is_fix").truth())
        throw Refusal{"このチームでは、変更する事はできません。"};
}

// The entry that the call names in a list of the cast. Refused if the club already has it as its `setting`.
Value chosenGoods(const Request& request, const QString& list, const QString& setting)
{
    checkUnlocked(request);
    const QString path = "cast/" + list + "/gid={args/gid}";
    if (!request.has(path))
        throw Refusal{"これは選べません。"};
    const Value goods = request.read(path);
    if (goods["filename"] == request.read("world/club/" + setting + "/filename"))
        throw Refusal{"現在使用しているものと同じです。"};
    return goods;
}

void changeName(Request& request)
{
    checkUnlocked(request);
    const QString name = request.args["new_name"].text();
    if (name.trimmed().isEmpty() || getStringNumber(name) > widestName)
        throw Refusal{"このチーム名は使えません。"};
    if (request.has("user/league/name={args/new_name}"))
        throw Refusal{"このチーム名はすでに使われています。"};
    request.useTicket("name");
    request.set("world/club/name", name);
    request.set("world/club/team/name", name);
    for (const QString& member : membersOf(request))
        request.set(member + "/team_name", name);
}

void changeCaptain(Request& request)
{
    const QString path = "readChangeTeamCaptain/players/uid={args/uid}";
    if (!request.has(path))
        throw Refusal{"この選手はキャプテンにできません。"};
    const Value player = request.read(path);
    request.useTicket("captain");
    request.set("world/club/captain", {{"iid", player["iid"]}, {"uid", player["uid"]}, {"name", player["name"]}});
    request.set("world/club/team/captain_iid", player["iid"]);
}

// Offers three consecutive coaches of the cast, from a random one on, each with a strategy and two formations.
Value applyForCoach(Request& request)
{
    request.useTicket("coach");
    Value coaches = Value::list();
    for (const Value& coach : request.read("cast/coaches")) {
        if (coach["hid"] != request.read("world/club/head/hid"))
            coaches.append(coach);
    }
    const Value strategies = request.read("cast/strategies");
    const Value formations = request.read("cast/formations");
    const auto around = [](const Value& list, int index) { return list[index % list.size()]; };
    const int first = drawLot(coaches.size());
    Value candidates = Value::list();
    for (int num = 1; num <= candidateCount; ++num) {
        const int turn = first + num;
        candidates.append({{"num", num}, {"head", around(coaches, turn)}, {"strategy", around(strategies, turn)},
            {"formation", around(formations, 2 * turn)}, {"formation2", around(formations, 2 * turn + 1)}});
    }
    request.set("world/club/coach_candidates", candidates);
    return request.read("readChangeTeamSystem");
}

void decideOnCoach(Request& request)
{
    const bool changes = request.args["change"].truth();
    const QString path = changes ? "world/club/coach_candidates/num={args/num}" : "world/club/coach_candidates/0";
    if (!request.has(path))
        throw Refusal{"候補の監督がいません。"};
    const Value candidate = request.read(path);
    request.set("world/club/coach_candidates", Value::list());
    if (!changes)
        return request.add("world/purse/tickets/gacha_gold", 1);
    for (const QString setting : {"head", "strategy", "formation2"})
        request.set("world/club/" + setting, candidate[setting]);
    request.set("world/club/formation1", candidate["formation"]);
    renewPatterns(request);
}

void changeEmblem(Request& request)
{
    const Value emblem = chosenGoods(request, "emblems", "emblem");
    request.useTicket("emblem");
    request.set("world/club/emblem", emblem);
    request.set("world/club/team/emblem_filename", emblem["filename"]);
}

void changeStadium(Request& request)
{
    const Value stadium = chosenGoods(request, "stadiums", "stadium");
    request.spend("world/purse/stadium_zeny", stadium["price"].integer(), "スタジアムゼニーが足りません。");
    request.set("world/club/stadium", stadium);
    const qint64 supporters
        = std::min(request.read("world/club/team/supporter").integer(), stadium["max_supporter"].integer());
    request.set("world/club/team/supporter", supporters);
    request.set("world/club/team/home_power", supporters / supportersPerStep * homePowerPerStep);
}

Value changeKit(Request& request, const QString& side, const QString& otherSide)
{
    const Value kit = chosenGoods(request, "kits", "team/" + side);
    if (kit["color"] == request.read("world/club/team/" + otherSide + "/color"))
        throw Refusal{"ホームとアウェイを同じ色にはできません。"};
    request.useTicket("kit");
    request.set("world/club/team/" + side, kit);
    return kit;
}

// Players in the old home kit change to the new one.
void changeHomeKit(Request& request)
{
    const Value old = request.read("world/club/team/home");
    const Value kit = changeKit(request, "home", "away");
    request.set("world/club/team/color", kit["color"]);
    for (const QString& member : membersOf(request))
        dress(request, member, old, kit);
}

const Command commands[] = {
    {"DOZID.writeChangeTeamName", {"new_name"}, changeName},
    {"DOZID.writeChangeTeamCaptain", {"uid"}, changeCaptain},
    {"DOZID.writePaymentTeamSystem", {}, applyForCoach},
    {"DOZID.writeChangeTeamSystem", {"change", "num"}, decideOnCoach},
    {"DOZID.writeChangeTeamEmblem", {"gid"}, changeEmblem},
    {"DOZID.writeChangeTeamStadium", {"gid"}, changeStadium},
    {"DOZID.writeChangeTeamUniformHome", {"gid"}, changeHomeKit},
    {"DOZID.writeChangeTeamUniformAway", {"gid"}, [](Request& r) { changeKit(r, "away", "home"); }},
};

} // namespace

void dress(Request& request, const QString& player, const Value& oldKit, const Value& newKit)
{
    for (const QString piece : {"/shirt/filename", "/pants/filename", "/socks/filename"}) {
        if (request.read(player + piece) == oldKit["filename"])
            request.set(player + piece, newKit["filename"]);
    }
}
