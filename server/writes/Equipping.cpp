// Putting belongings into a player's slots, raising a card's level, and deleting cards and abilities.
#include "server/writes/Belongings.h"

namespace {

constexpr int highestLevel = 10;
constexpr int highestRarityDeletedTogether = 4;

qint64 mainPlayer(const Request& request)
{
    return request.read("world/players/main/iid").integer();
}

qint64 selectedPlayer(const Request& request)
{
    return request.read("user/selected/iid").integer();
}

// Puts an item into the slot that the call names. An item worn in another slot moves. If `item` is nothing, the slot is
// emptied. Returns the player, with the `iid` in `status` too.
Value wear(Request& request, qint64 iid, const QString& kind, const QString& id, Value item)
{
    const qint64 no = request.args["no"].integer();
    if (no < 1 || no > slotCount)
        throw ServerFault(QString("%1 is no slot").arg(no));
    const QStringList places = placesOfPlayer(request, iid);
    if (places.isEmpty())
        throw Refusal{"この選手の装備は変更できません。"};

    std::vector<Value> worn = request.read(places.first())[kind].items();
    std::erase_if(worn, [&](const Value& one) { return one["no"].integer() == no || one[id] == item[id]; });
    if (!item.isNothing()) {
        item.set("no", no);
        worn.push_back(item);
    }
    std::ranges::sort(worn, {}, [](const Value& one) { return one["no"].integer(); });
    for (const QString& place : places)
        request.edit(place).set(kind, Value::list(worn));
    Value player = request.read(places.first());
    player.edit("status").set("iid", iid);
    return player;
}

template <auto player>
Value equipCard(Request& request)
{
    const qint64 nid = request.args["nid"].integer();
    return wear(request, player(request), "skills", "nid", nid ? findCard(request, nid) : Value());
}

template <auto player>
Value equipAbility(Request& request)
{
    const qint64 nid = request.args["nid"].integer();
    return wear(request, player(request), "abilities", "nid", nid ? findAbility(request, nid) : Value());
}

Value wearDrink(Request& request, qint64 iid, qint64 holder)
{
    const qint64 bid = request.args["bid"].integer();
    const Value drink = bid ? findDrink(request, bid, holder) : Value();
    if (bid && drink["count"].integer() == 0)
        throw Refusal{"このアイテムは持っていません。"};
    return wear(request, iid, "drinks", "bid", drink);
}

template <auto player>
Value equipDrink(Request& request)
{
    return wearDrink(request, player(request), 0);
}

Value equipNpcDrink(Request& request)
{
    const qint64 iid = request.args["iid"].integer();
    return wearDrink(request, iid, iid);
}

// The price rises with each level, by half the price of the first.
Value levelUp(Request& request)
{
    Value card = findCard(request, request.args["nid"].integer());
    if (card["level"].integer() >= highestLevel)
        throw Refusal{"これ以上レベルアップできません。"};
    request.spend("world/purse/skill_point", card["next"].integer(), "スキルポイントが足りません。");

    Value status = Value::record();
    for (const auto& [key, bonus] : card["status"].entries())
        status.set(key, bonus.integer() + card["up"].integer());
    const qint64 firstPrice = request.read("cast/cards/bid=" + card["bid"].text() + "/next").integer();
    card.set("status", status);
    card.set("level", card["level"].integer() + 1);
    card.set("next", card["next"].integer() + firstPrice / 2);
    storeCard(request, card);
    return {{"point", request.read("world/purse/skill_point")}, {"goods", card}};
}

void tradeInCard(Request& request, qint64 nid)
{
    request.add("world/purse/skill_point", findCard(request, nid)["skill_point"].integer());
    removeCard(request, nid);
}

template <auto remove>
void deleteOne(Request& request)
{
    remove(request, request.args["nid"].integer());
}

void deleteRarity(Request& request, const QString& list, void (*remove)(Request&, qint64))
{
    const qint64 rare = request.args["rare"].integer();
    if (rare > highestRarityDeletedTogether)
        throw Refusal{"このレア度はまとめて削除できません。"};
    for (const Value& item : request.read("world/belongings/" + list)) {
        if (item["rare"].integer() == rare)
            remove(request, item["nid"].integer());
    }
}

const Command commands[] = {
    {"DOZID.writeChangeUserEquipSkillKai", {"no", "nid"}, equipCard<mainPlayer>},
    {"DOZID.writeChangeSelectedPlayerEquipSkill", {"no", "nid"}, equipCard<selectedPlayer>},
    {"DOZID.writeUserEquipAbility", {"no", "nid"}, equipAbility<mainPlayer>},
    {"DOZID.writeChangeSelectedPlayerEquipAbility", {"no", "nid"}, equipAbility<selectedPlayer>},
    {"DOZID.writeChangeUserEquipDrink", {"no", "bid"}, equipDrink<mainPlayer>},
    {"DOZID.writeChangeSelectedPlayerEquipDrink", {"no", "bid"}, equipDrink<selectedPlayer>},
    {"DOZID.writeChangeNpcEquipDrink", {"no", "bid", "iid"}, equipNpcDrink},
    {"DOZID.writeLevelupUserSkill", {"nid"}, levelUp},
    {"DOZID.writeRemoveUserSkillKai", {"nid"}, deleteOne<tradeInCard>},
    {"DOZID.writeRemoveUserSkillForRare", {"rare"}, [](Request& r) { deleteRarity(r, "cards", tradeInCard); }},
    {"DOZID.writeDeleteAbility", {"nid"}, deleteOne<removeAbility>},
    {"DOZID.writeDeleteAbilityForRare", {"rare"}, [](Request& r) { deleteRarity(r, "abilities", removeAbility); }},
};

} // namespace
