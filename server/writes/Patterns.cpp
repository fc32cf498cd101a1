// The choice of the battle pattern, its selected players, and the user's selected character.
#include "server/writes/Patterns.h"

#include "base/MatchProgress.h"
#include "base/Position.h"
#include "server/writes/Belongings.h"
#include "server/writes/PlayerCards.h"

namespace {

Value formationOf(const Request& request, const QString& pattern)
{
    return request.read("cast/formations/fid={world/club/" + pattern + "/fid}");
}

QString selectionPath(const Request& request, const Value& num)
{
    return QString("world/selection/stamems/%1_%2").arg(patternOf(request)).arg(num.integer());
}

QString candidatePath(const Value& iid)
{
    return QString("user/candidates/iid=%1").arg(iid.integer());
}

// The place in a formation that suits a position best.
int bestPlace(const Value& formation, qint64 position)
{
    const std::vector<Value>& positions = formation["default_positions"].items();
    const auto distance = [=](const Value& each) { return std::abs(each.integer() - position); };
    return int(std::ranges::min_element(positions, {}, distance) - positions.begin());
}

// Fills the free places of an eleven: first with the members who play there, then with those who play nearest.
Value fillPlaces(const Request& request, const Value& formation, std::vector<Value> eleven, std::vector<Value> squad)
{
    const Value own = request.read("world/players/main/position"); // the user always plays
    Value positions = formation["default_positions"];
    positions.edit(bestPlace(formation, own.integer())) = own;
    eleven.resize(positions.size());
    for (const bool playsThere : {true, false}) {
        for (int num = 0; num < positions.size(); ++num) {
            const auto distance = [&](const Value& member) {
                return std::abs(member["position"].integer() - positions[num].integer());
            };
            const auto nearest = std::ranges::min_element(squad, {}, distance);
            if (!eleven[num].isNothing() || nearest == squad.end() || (playsThere && distance(*nearest) > 0))
                continue;
            eleven[num] = *nearest;
            squad.erase(nearest);
        }
    }
    for (int num = 0; num < positions.size(); ++num) {
        eleven[num].set("num", num);
        eleven[num].set("is_stamem", 1);
        eleven[num].set("posx", formation["default_coords"][num][0]);
        eleven[num].set("posy", formation["default_coords"][num][1]);
    }
    return Value::list(std::move(eleven));
}

// From now on the club plays in the formation of this pattern, with the members who fit it best. The players selected
// for the pattern only appear in its own list.
void playPattern(Request& request, const QString& pattern)
{
    const Value formation = formationOf(request, pattern);
    request.set("world/club/formation", request.read("world/club/" + pattern));
    for (const QString key : {"default_positions", "default_coords"})
        request.set("world/club/" + key, formation[key]);
    request.set("world/club/team/default_positions", formation["default_positions"]);
    request.set("world/club/stamem", fillPlaces(request, formation, {}, request.read("world/club/players").items()));
    Value places = Value::list();
    for (int position = 0; position < positionCount; ++position)
        places.append({{"position", position}, {"num", bestPlace(formation, position)}});
    request.set("world/club/places", places);
}

void changeFormation(Request& request)
{
    const MatchProgress progress = progressOf(request.read("readGroundInfo/galaxy"));
    if (progress >= MatchProgress::Announced && progress <= MatchProgress::SecondHalf)
        throw Refusal{"試合中は、戦いパターンの変更はできません。"};
    const bool isAuto = request.args["is_auto"].truth();
    request.set("world/selection/is_auto", int(isAuto));
    request.set("world/selection/formation_type", isAuto ? 0 : request.args["formation_type"].integer());
    if (!isAuto)
        playPattern(request, patternOf(request));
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
    return {{"positions", formationOf(request, patternOf(request))["default_positions"]},
        {"players", withResults(request, "user/candidates")}};
}

Value readMyPlayers(Request& request)
{
    return {{"players", withResults(request, "user/players")}};
}

// A player who already has another slot swaps places with the one in the new slot.
void selectStamem(Request& request)
{
    const Value positions = formationOf(request, patternOf(request))["default_positions"];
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
    Value player{{"iid", 0}};
    if (request.has(chosen))
        player = request.read(chosen);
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
    const Value formation = formationOf(request, patternOf(request));
    const qint64 own = request.read("world/players/main/iid").integer();
    std::vector<Value> squad = request.read("user/squad").items();
    std::ranges::stable_partition(squad, [=](const Value& member) { return member["iid"].integer() == own; });

    std::vector<Value> eleven(formation["default_positions"].size());
    for (int num = 0; num < int(eleven.size()); ++num) {
        const QString selection = selectionPath(request, num);
        if (!request.has(selection) || !request.has(candidatePath(request.read(selection))))
            continue;
        eleven[num] = request.read(candidatePath(request.read(selection)));
        std::erase_if(squad, [&](const Value& member) { return member["iid"] == eleven[num]["iid"]; });
    }
    return fillPlaces(request, formation, std::move(eleven), std::move(squad));
}

void renewPatterns(Request& request)
{
    request.set("world/selection/stamems", Value::record());
    playPattern(request, request.read("world/selection/formation_type").integer() == 2 ? "formation2" : "formation1");
}
