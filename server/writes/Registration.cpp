// Registers one of the user's further players in the club: the player replaces a default player, and becomes one.
#include "server/writes/Belongings.h"
#include "server/writes/Players.h"

namespace {

// Entries that belong to the place in the club, not to the player.
const QStringList keysOfPlace{"num", "is_stamem", "posx", "posy", "is_npc", "uid", "fit", "shirt", "pants", "socks"};

// Moves cards or abilities from the user's belongings to the player, for good.
Value handOver(Request& request, const Value& ids, decltype(findCard) find, decltype(removeCard) remove)
{
    if (ids.size() > slotCount)
        throw Refusal{"つけられるのは3つまでです。"};
    Value worn = Value::list();
    for (const Value& nid : ids) {
        Value item = find(request, nid.integer());
        remove(request, nid.integer());
        item.set("no", worn.size() + 1);
        worn.append(item);
    }
    return worn;
}

// The drinks of the replaced player go to the new one.
void passOnDrinks(Request& request, qint64 from, qint64 to)
{
    for (const Value& drink : request.read("world/belongings/drinks")) {
        if (drink["iid"].integer() != from)
            continue;
        takeDrink(request, drink["bid"].integer(), drink["count"].integer(), from);
        giveDrink(request, drink["bid"].integer(), drink["count"].integer(), to);
    }
}

void takePlace(Value& place, Value player)
{
    for (const QString& key : keysOfPlace) {
        if (place.contains(key))
            player.set(key, place[key]);
    }
    place = player;
}

void replaceDefaultPlayer(Request& request)
{
    const QString leaving = "readTeamDefaultPlayer/players/iid={args/out_iid}";
    const QString incoming = "world/players/others/iid={args/in_iid}";
    if (!request.has(leaving) || !request.has(incoming)
        || request.read(leaving)["position"].integer() != request.read(incoming)["position"].integer())
        throw Refusal{"この選手とは入れ替えられません。"};
    if (request.has(incoming + "/timed_run")) // has been paid for, and would be lost with the player
        throw Refusal{"自動育成の結果を確認するまで、この選手は登録できません。"};

    Value player = request.read(incoming);
    player.set("name", playerName(request));
    player.set("skills", handOver(request, request.args["skills"], findCard, removeCard));
    player.set("abilities", handOver(request, request.args["abilities"], findAbility, removeAbility));
    player.set("drinks", Value::list());
    player.set("is_registered", 1); // the home ground shows such players first
    request.remove(incoming);
    passOnDrinks(request, request.args["out_iid"].integer(), player["iid"].integer());
    for (const QString& place : placesOfPlayer(request, request.args["out_iid"].integer()))
        takePlace(request.edit(place), player);
}

const Command command(
    "DOZID.writeReplaceMySubPlayerKai", {"out_iid", "in_iid", "skills", "name", "abilities"}, replaceDefaultPlayer);

} // namespace
