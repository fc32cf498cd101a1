// The card of any player of the league, and the commands on it.
#include "server/writes/PlayerCards.h"

#include "base/MatchProgress.h"
#include "server/ValuePath.h"
#include "server/writes/Belongings.h"

namespace {

constexpr int longestProfile = 60;

// Searches the user's club first: that is quicker, and the cast has only the club's initial state.
Value findPlayer(const Request& request)
{
    for (const char* players : {"user/players", "user/squad", "user/rivals/*players", "cup/players"}) {
        if (const QString path = players + QString("/iid={args/iid}"); request.has(path))
            return request.read(path);
    }
    throw Refusal{"選手が見つかりません。"};
}

void layOver(Value& record, const Value& changes)
{
    for (const auto& [key, value] : changes.entries())
        record.set(key, value);
}

// A player's record of one match, from its row in the day's games and its result; nothing if the player wasn't in it.
Value recordOf(const Value& name, const Value& game, const Value& sheet)
{
    const Value& eleven = sheet["teams"][game["is_home"].truth() ? 0 : 1]["players"];
    const auto rated = std::ranges::find_if(eleven, [&](const Value& player) { return player["name"] == name; });
    if (rated == eleven.end())
        return {};
    const auto goals = [&](const char* part) {
        return qint64(std::ranges::count_if(sheet["goals"], [&](const Value& goal) { return goal[part] == name; }));
    };
    return {{"game_count", 1}, {"win", int(game["win"].truth())}, {"draw", int(game["draw"].truth())},
        {"lost", int(game["lost"].truth())}, {"goal", goals("shoot_name")}, {"assist", goals("assist_name")},
        {"eval", (*rated)["eval"].number()}};
}

// The record of a player who has just joined: the first finished match of the club's day already counts for them.
Value firstMatchOf(Request request, const Value& player)
{
    const Value games = *Command::find("DOZID.readGalaxyToday")->run(request);
    for (const Value& game : games) {
        if (progressOf(game) != MatchProgress::Finished)
            continue;
        request.args.set("mid", game["mid"]);
        const Value sheet = *Command::find("DOZID.readGalaxyLeagueResult")->run(request);
        if (const Value record = recordOf(player["name"], game, sheet); !record.isNothing())
            return record;
    }
    return {};
}

Value readPlayer(Request& request)
{
    const Value player = findPlayer(request);
    const Value usual = request.read("card/usual");
    Value card = player["is_npc"].truth() ? usual["npc"]
                                          : usual["users"][int(player["iid"].integer() % usual["users"].size())];
    if (request.has("user/players/iid={args/iid}"))
        card = usual["own"];
    for (const auto& [key, value] : player.entries())
        card.set(key, value);
    card.set("result", resultOf(request, player));
    card.set("my_iid", request.read("world/players/main/iid"));
    return card;
}

void changeProfile(Request& request)
{
    if (request.args["msg"].text().size() > longestProfile)
        throw Refusal{"プロフィールが長すぎます。"};
    request.set("world/players/main/msg", request.args["msg"].text());
}

// A starter's place goes to a new default player.
void firePlayer(Request& request)
{
    if (request.read("world/club/captain/iid") != request.read("world/players/main/iid"))
        throw Refusal{"選手を解雇できるのはキャプテンだけです。"};
    const QString member = "world/club/players/iid={args/iid}";
    if (!request.has(member) || request.read(member)["is_npc"].truth() || request.has("user/players/iid={args/iid}"))
        throw Refusal{"この選手は解雇できません。"};
    const QString starter = "world/club/stamem/iid={args/iid}";
    if (!request.has(starter))
        return request.remove(member);
    Value successor = request.read("card/successor");
    successor.set("iid", request.newId());
    for (const QString& place : {member, starter})
        layOver(request.edit(place), successor);
}

QStringList placesOfDefaultPlayer(const Request& request)
{
    const QStringList places = placesOfPlayer(request, request.args["iid"].integer());
    if (places.isEmpty() || !request.read(places.first())["is_npc"].truth())
        throw Refusal{"チームの架空選手ではありません。"};
    return places;
}

void resetPlayer(Request& request)
{
    const QStringList places = placesOfDefaultPlayer(request);
    request.useTicket("default_player");
    const Value atFirst = request.read("cast/clubs/tid={world/club/tid}/players");
    const Value first
        = findPart(atFirst, {"iid=" + request.args["iid"].text()}).value_or(request.read("user/newcomer"));
    for (const QString& place : places) {
        for (const char* key : {"status", "skills", "drinks", "abilities"})
            request.set(place + "/" + key, first[key]);
    }
}

Value readDrinks(Request& request)
{
    placesOfDefaultPlayer(request);
    Value ofUser = Value::list();
    Value ofNpc = Value::list();
    for (const Value& kind : request.read("cast/drinks")) {
        ofUser.append(findDrink(request, kind["bid"].integer()));
        ofNpc.append(findDrink(request, kind["bid"].integer(), request.args["iid"].integer()));
    }
    return {{"user_drinks", ofUser}, {"npc_drinks", ofNpc}};
}

void giveDrinks(Request& request)
{
    placesOfDefaultPlayer(request);
    for (const Value& drink : request.args["drinks"]) {
        if (const qint64 count = drink["count"].integer(); count != 0) {
            takeDrink(request, drink["bid"].integer(), count);
            giveDrink(request, drink["bid"].integer(), count, request.args["iid"].integer());
        }
    }
}

const Command commands[] = {
    {"DOZID.readTeamPlayer", {"iid"}, readPlayer},
    {"DOZID.writeChangeTeamPlayerProfile", {"msg"}, changeProfile},
    {"DOZID.writeFireTeamPlayer", {"iid"}, firePlayer},
    {"DOZID.writeReturnTeamDefaultPlayer", {"iid"}, resetPlayer},
    {"DOZID.readUserDrinkListForNpc", {"iid"}, readDrinks},
    {"DOZID.writeGiveUserDrinkForNpc", {"iid", "drinks"}, giveDrinks},
};

} // namespace

Value resultOf(const Request& request, const Value& player)
{
    if (player.contains("result")) {
        Value result = player["result"];
        if (result["game_count"] == Value(0))
            layOver(result, firstMatchOf(request, player));
        return result;
    }
    const Value team = request.read("cast/table/teams/tid=" + player["tid"].text());
    const qint64 games = team["win"].integer() + team["draw"].integer() + team["lost"].integer();
    const qint64 depth = player["position"].integer(); // grows from the forwards to the goalkeeper
    const qint64 spread = player["iid"].integer() % 5;
    return {{"game_count", games}, {"win", team["win"]}, {"draw", team["draw"]}, {"lost", team["lost"]},
        {"goal", team["goal"].integer() / (3 + 2 * depth)}, {"assist", team["goal"].integer() / (4 + depth)},
        {"pass", games * (14 + spread) + depth}, {"cut", games * (1 + depth / 2) + spread},
        {"eval", games * 6 + spread}};
}
