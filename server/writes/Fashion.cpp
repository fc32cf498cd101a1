// The user's wardrobe, what the main player wears of it, and the fashion shop.
#include "server/writes/Fashion.h"

namespace {

const QStringList wearKeys{"skin", "hair", "face", "shirt", "pants", "socks", "spike"};
const QStringList accessoryKeys{"acc_head", "acc_face", "acc_paint", "acc_chest", "acc_back", "acc_ride"};
const QStringList allKeys = wearKeys + accessoryKeys;

using Items = std::vector<Value>;

QString folderOf(const QString& key)
{
    return "/avatar/" + key + '/';
}

qint64 bidOf(const Value& item)
{
    return item["bid"].integer();
}

bool holds(const Items& items, qint64 bid)
{
    return std::ranges::find(items, bid, bidOf) != items.end();
}

Value pick(const Items& items, qint64 bid, const QString& refusal)
{
    if (!holds(items, bid))
        throw Refusal{refusal};
    return *std::ranges::find(items, bid, bidOf);
}

Items wornItems(const Request& request, const QString& key)
{
    return request.read("user/players/*" + key).items();
}

// What any of the user's players wears is owned too.
Items ownedItems(const Request& request, const QString& key)
{
    Items items = request.read("world/wardrobe/" + key).items();
    for (const Value& worn : wornItems(request, key)) {
        if (bidOf(worn) != 0 && !holds(items, bidOf(worn)))
            items.push_back(worn);
    }
    return items;
}

void refuseOwned(const Request& request, const QString& key, qint64 bid)
{
    if (holds(ownedItems(request, key), bid))
        throw Refusal{"すでに持っているアイテムです。"};
}

// The shop leaves out what the user owns, but not what the main player wears, so that a choice can be undone.
Items goodsOf(const Request& request, const QString& key)
{
    const Items owned = ownedItems(request, key);
    const qint64 worn = bidOf(request.read("world/players/main/" + key));
    Items goods = request.read("cast/fashion/" + key).items();
    std::erase_if(goods, [&](const Value& item) { return bidOf(item) != worn && holds(owned, bidOf(item)); });
    return goods;
}

template <Items (*itemsOf)(const Request&, const QString&), const QStringList& keys>
Value readLists(Request& request)
{
    Value reply{{"player", request.read("world/players/main")}};
    reply.edit("player").set("money", request.read("world/purse/money"));
    for (const QString& key : keys)
        reply.set(key, Value::list(itemsOf(request, key), {{"file_path", folderOf(key)}}));
    return reply;
}

// The item worn before stays in the wardrobe.
void wear(Request& request, const QString& key, Value item)
{
    request.set("world/wardrobe/" + key, Value::list(ownedItems(request, key)));
    item.remove("price");
    item.set("path", folderOf(key));
    request.set("world/players/main/" + key, item);
}

void changeLook(Request& request)
{
    for (const QString& key : allKeys) {
        const qint64 bid = request.args[key].integer();
        if (bid == 0 && accessoryKeys.contains(key))
            wear(request, key, request.read("cast/wear/plain/" + key));
        else
            wear(request, key, pick(ownedItems(request, key), bid, "持っていないアイテムです。"));
    }
}

void removeItem(Request& request)
{
    const QString key = request.args["type"].text();
    const qint64 bid = request.args["bid"].integer();
    Items items = isFashion(key) ? ownedItems(request, key) : Items();
    std::erase(items, pick(items, bid, "持っていないアイテムです。"));
    if (holds(wornItems(request, key), bid))
        throw Refusal{"着用中のアイテムは削除できません。"};
    request.set("world/wardrobe/" + key, Value::list(items));
}

void payAndWear(Request& request)
{
    for (const QString& key : allKeys) {
        const qint64 bid = request.args[key].integer();
        if (bid == 0)
            continue;
        refuseOwned(request, key, bid);
        const Value item = pick(goodsOf(request, key), bid, "このアイテムは購入できません。");
        request.pay(item["price"].integer());
        wear(request, key, item);
    }
}

const Command commands[] = {
    {"DOZID.readUserFashionList", {}, readLists<ownedItems, wearKeys>},
    {"DOZID.readUserFashionAccList", {}, readLists<ownedItems, accessoryKeys>},
    {"DOZID.writeChangeUserEquipFashion", allKeys, changeLook},
    {"DOZID.writeRemoveUserFashion", {"bid", "type"}, removeItem},
    {"DOZID.readGoodsFashionList", {}, readLists<goodsOf, wearKeys>},
    {"DOZID.readGoodsFashionAccList", {}, readLists<goodsOf, accessoryKeys>},
    {"DOZID.writePayAndEquipFashion", allKeys, payAndWear},
};

} // namespace

bool isFashion(const QString& key)
{
    return allKeys.contains(key);
}

void giveFashion(Request& request, const QString& key, qint64 bid)
{
    refuseOwned(request, key, bid);
    const Value item = request.read(QString("cast/fashion/%1/bid=%2").arg(key).arg(bid));
    request.edit("world/wardrobe/" + key).append(item);
}
