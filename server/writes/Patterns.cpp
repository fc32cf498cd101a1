// The choice of the battle pattern, its selected players, and the user's selected character.
#include "server/writes/Patterns.h"

#include "base/MatchProgress.h"
#include "server/writes/Belongings.h"
#include "server/writes/PlayerCards.h"

namespace {

Value formationOf(const Request& request)
{
    return request.read("cast/formations/fid={world/club/" + patternOf(request) + "/fid}");
}

QString selectionPath(const Request& request, const Value& num)
{
    return QString("world/selection/stamems/%1_%2").arg(patternOf(request)).arg(num.integer());
}

QString candidatePath(const Value& iid)
{
    return QString("user/candidates/iid=%1").arg(iid.integer());
}

void changeFormation(Request& request)
{
    const MatchProgress progress = progressOf(request.read("readGroundInfo/galaxy"));
    if (progress >= MatchProgress::Announced && progress <= MatchProgress::SecondHalf)
        throw Refusal{"試合中は、戦いパターンの変更はできません。"};
    const bool isAuto = request.args["is_auto"].truth();
    request.set("world/selection/is_auto", int(isAuto));
    request.set("world/selection/formation_type", isAuto ? 0 : request.args["formation_type"].integer());
    if (isAuto)
        return;
    const Value formation = formationOf(request);
    request.set("world/club/formation", request.read("world/club/" + patternOf(request)));
    for (const QString key : {"default_positions", "default_coords"})
        request.set("world/club/" + key, formation[key]);
    request.set("world/club/team/default_positions", formation["default_positions"]);
}

Value withResults(const Request& request, const QString& path)
{
    Value players = Value::list();
    for (Value player : request.read(path)) {
        player.set("result", resultOf(request, player));
        players.append(player);
    }
    return players;
}

Value readSelectedPlayers(Request& request)
{
    return {
        {"positions", formationOf(request)["default_positions"]}, {"players", withResults(request, "user/candidates")}};
}

Value readMyPlayers(Request& request)
{
    return {{"players", withResults(request, "user/players")}};
}

// A player who already has another slot swaps places with the one in the new slot.
void selectStamem(Request& request)
{
    const Value positions = formationOf(request)["default_positions"];
    for (const Value& chosen : request.args["stamems"]) {
        const int num = int(chosen["num"].integer());
        const QString player = candidatePath(chosen["iid"]);
        if (!request.has(player) || request.read(player)["position"].text() != positions[num].text())
            throw Refusal{"この選手は選抜できません。"};
        const Value eleven = patternEleven(request);
        for (const Value& member : eleven) {
            if (member["iid"].integer() == chosen["iid"].integer())
                request.set(selectionPath(request, member["num"]), eleven[num]["iid"]);
        }
        request.set(selectionPath(request, num), chosen["iid"].integer());
    }
}

Value readSelectedPlayer(Request& request)
{
    const QString chosen = "user/players/iid={world/selection/iid}";
    Value player = request.has(chosen) ? request.read(chosen) : Value{{"iid", 0}};
    const QString tactic = "world/tactics/players/iid{world/selection/iid}/tactics";
    const qint64 bid = request.has(tactic) ? request.read(tactic).integer() : 0;
    player.set("tactics", request.read(QString("cast/tactics/bid=%1").arg(bid)));

    Value reply{
        {"player", player}, {"team", request.read("user/club/team")}, {"emblem", request.read("world/club/emblem")}};
    for (const char* kind : {"skills", "abilities", "drinks"})
        reply.set(kind, inSlots(player[kind]));
    return reply;
}

void selectPlayer(Request& request)
{
    if (!request.has("user/players/iid={args/iid}"))
        throw Refusal{"この選手は選抜キャラクターに設定できません。"};
    request.set("world/selection/iid", request.args["iid"].integer());
}

const Command commands[] = {
    {"DOZID.writeChangeTeamFormation", {"is_auto", "formation_type"}, changeFormation},
    {"DOZID.readSelectedPlayers", {"formation_type"}, readSelectedPlayers},
    {"DOZID.readMyPlayers", {}, readMyPlayers},
    {"DOZID.writeSelectedStamem", {"formation_type", "stamems"}, selectStamem},
    {"DOZID.readSelectedPlayer", {}, readSelectedPlayer},
    {"DOZID.writeSelectedPlayer", {"iid"}, selectPlayer},
};

} // namespace

QString patternOf(const Request& request)
{
    const QString formation = QString("formation%1").arg(request.args["formation_type"].integer());
    if (!request.has("world/club/" + formation))
        throw Refusal{"パターンが見つかりません。"};
    return formation;
}

Value patternEleven(const Request& request)
{
    Value eleven = Value::list();
    for (Value member : request.read("user/stamem")) {
        const Value num = member["num"];
        const QString selection = selectionPath(request, num);
        if (request.has(selection) && request.has(candidatePath(request.read(selection))))
            member = request.read(candidatePath(request.read(selection)));
        member.set("num", num);
        eleven.append(member);
    }
    return eleven;
}
