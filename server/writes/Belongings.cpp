#include "server/writes/Belongings.h"

namespace {

struct Kind {
    QString list; // the list's name in cast/ and in world/belongings/
    QString worn; // the list's name in a player's record
    QString id;
    QString missing;

    QString owned() const { return "world/belongings/" + list; }
    QString owned(qint64 nid) const { return QString("%1/nid=%2").arg(owned()).arg(nid); }
    QString ofCast(qint64 bid) const { return QString("cast/%1/bid=%2").arg(list).arg(bid); }
};

const Kind cards{"cards", "skills", "nid", "このスキルカードは持っていません。"};
const Kind abilities{"abilities", "abilities", "nid", "このアビリティは持っていません。"};
const Kind drinks{"drinks", "drinks", "bid", "アイテムが足りません。"};

QStringList placesOfHolder(const Request& request, qint64 holder)
{
    if (holder != 0)
        return placesOfPlayer(request, holder);
    QStringList places;
    for (const Value& player : request.read("user/players"))
        places += placesOfPlayer(request, player["iid"].integer());
    return places;
}

// Updates the copies that players wear. If `item` is nothing, their slots are emptied.
void renewWorn(Request& request, const Kind& kind, qint64 id, Value item, qint64 holder = 0)
{
    for (const QString& player : placesOfHolder(request, holder)) {
        const QString worn = QString("%1/%2/%3=%4").arg(player, kind.worn, kind.id).arg(id);
        if (!request.has(worn))
            continue;
        if (item.isNothing()) {
            request.remove(worn);
        } else {
            item.set("no", request.read(worn)["no"]);
            request.set(worn, item);
        }
    }
}

Value giveNew(Request& request, const Kind& kind, qint64 bid)
{
    Value item = request.read(kind.ofCast(bid));
    item.set("nid", request.newId());
    request.edit(kind.owned()).append(item);
    return item;
}

Value find(const Request& request, const Kind& kind, qint64 nid)
{
    if (!request.has(kind.owned(nid)))
        throw Refusal{kind.missing};
    return request.read(kind.owned(nid));
}

void store(Request& request, const Kind& kind, const Value& item)
{
    const qint64 nid = item["nid"].integer();
    request.set(kind.owned(nid), item);
    renewWorn(request, kind, nid, item);
}

void remove(Request& request, const Kind& kind, qint64 nid)
{
    find(request, kind, nid);
    request.remove(kind.owned(nid));
    renewWorn(request, kind, nid, {});
}

bool isStock(const Value& drink, qint64 bid, qint64 holder)
{
    return drink["bid"].integer() == bid && drink["iid"].integer() == holder;
}

void addDrinks(Request& request, qint64 bid, qint64 more, qint64 holder)
{
    Value drink = findDrink(request, bid, holder);
    const qint64 count = drink["count"].integer() + more;
    if (count < 0)
        throw Refusal{drinks.missing};
    drink.set("count", count);

    std::vector<Value> all = request.read(drinks.owned()).items();
    std::erase_if(all, [=](const Value& one) { return isStock(one, bid, holder); });
    all.push_back(drink);
    request.set(drinks.owned(), Value::list(all));
    renewWorn(request, drinks, bid, count > 0 ? drink : Value(), holder);
}

qint64 checked(qint64 count)
{
    if (count < 0)
        throw ServerFault(QString("%1 is no number of drinks").arg(count));
    return count;
}

} // namespace

Value giveCard(Request& request, qint64 bid)
{
    return giveNew(request, cards, bid);
}

Value giveAbility(Request& request, qint64 bid)
{
    return giveNew(request, abilities, bid);
}

Value findCard(const Request& request, qint64 nid)
{
    return find(request, cards, nid);
}

Value findAbility(const Request& request, qint64 nid)
{
    return find(request, abilities, nid);
}

void storeCard(Request& request, const Value& card)
{
    store(request, cards, card);
}

void storeAbility(Request& request, const Value& ability)
{
    store(request, abilities, ability);
}

void removeCard(Request& request, qint64 nid)
{
    remove(request, cards, nid);
}

void removeAbility(Request& request, qint64 nid)
{
    remove(request, abilities, nid);
}

Value findDrink(const Request& request, qint64 bid, qint64 holder)
{
    for (const Value& drink : request.read(drinks.owned())) {
        if (isStock(drink, bid, holder))
            return drink;
    }
    Value drink = request.read(drinks.ofCast(bid));
    drink.set("iid", holder);
    drink.set("count", 0);
    return drink;
}

void giveDrink(Request& request, qint64 bid, qint64 count, qint64 holder)
{
    addDrinks(request, bid, checked(count), holder);
}

void takeDrink(Request& request, qint64 bid, qint64 count, qint64 holder)
{
    addDrinks(request, bid, -checked(count), holder);
}

Value inSlots(const Value& worn)
{
    const Value empty{{"nid", 0}, {"bid", 0}, {"name", ""}};
    Value slotted = Value::list();
    for (int no = 1; no <= slotCount; ++no) {
        const auto found = std::ranges::find(worn, no, [](const Value& item) { return item["no"].integer(); });
        slotted.append(found == worn.end() ? empty : *found);
    }
    return slotted;
}

QStringList placesOfPlayer(const Request& request, qint64 iid)
{
    if (request.read("world/players/main/iid").integer() == iid)
        return {"world/players/main"};
    if (const QString other = QString("world/players/others/iid=%1").arg(iid); request.has(other))
        return {other};
    QStringList places;
    for (const char* list : {"stamem", "players"}) {
        const QString place = QString("world/club/%1/iid=%2").arg(list).arg(iid);
        if (request.has(place) && request.read(place)["is_npc"].truth())
            places += place;
    }
    return places;
}
