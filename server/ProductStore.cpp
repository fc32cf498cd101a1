#include "server/ProductStore.h"

#include <QCryptographicHash>
#include <QUuid>

#include <algorithm>

namespace {

// An Android device names products in lower case.
bool isSame(const QString& productId, const QString& other)
{
    return productId.compare(other, Qt::CaseInsensitive) == 0;
}

bool names(const Value& productIds, const QString& productId)
{
    return productIds.size() == 0 || std::any_of(productIds.begin(), productIds.end(), [&](const Value& id) {
        return isSame(id.text(), productId);
    });
}

} // namespace

std::optional<CommandReply> ProductStore::answer(const QString& command, const Value& args)
{
    if (command == "STORE.readInventory")
        return CommandReply{.payload = inventory(args["product_ids"])};
    if (command == "STORE.writePurchase")
        return CommandReply{.payload = sell(args["product_id"].text(), args["once"].truth())};
    if (command != "STORE.writeClose")
        return std::nullopt;
    close(args["order"].text());
    return CommandReply();
}

Value ProductStore::goodsOf(const QString& receipt) const
{
    const auto sale
        = std::find_if(_sales.begin(), _sales.end(), [&](const Sale& sale) { return sale.receipt == receipt; });
    if (sale == _sales.end())
        return {};
    const Value all = goods();
    return *std::find_if(
        all.begin(), all.end(), [&](const Value& item) { return isSame(item["product_id"].text(), sale->productId); });
}

QString ProductStore::signatureOf(const QString& receipt)
{
    const QByteArray secret = "known to the store and the game server";
    return QCryptographicHash::hash(secret + receipt.toUtf8(), QCryptographicHash::Sha256).toBase64();
}

Value ProductStore::inventory(const Value& productIds) const
{
    Value products = Value::list();
    for (const Value& item : goods()) {
        const QString id = item["product_id"].text();
        if (names(productIds, id))
            products.append({{"product_id", id}, {"title", item["name"].text() + " (ピッチフィエスタ)"},
                {"description", item["name"]}, {"price", id.section('_', -1).toInt()}});
    }
    Value purchases = Value::list();
    for (const Sale& sale : _sales) {
        if (sale.open && names(productIds, sale.productId))
            purchases.append({{"order", sale.order}, {"product_id", sale.productId}, {"receipt", sale.receipt},
                {"signature", signatureOf(sale.receipt)}});
    }
    return {{"products", products}, {"purchases", purchases}};
}

Value ProductStore::sell(const QString& productId, bool once)
{
    const Value all = goods();
    if (std::none_of(
            all.begin(), all.end(), [&](const Value& item) { return isSame(item["product_id"].text(), productId); }))
        return {{"outcome", "failed"}};
    const auto isOpen = [&](const Sale& sale) { return sale.open && sale.productId == productId; };
    if (once && std::any_of(_sales.begin(), _sales.end(), isOpen))
        return {{"outcome", "owned"}};

    const QString order = QUuid::createUuid().toString(QUuid::Id128);
    _sales.push_back({order, productId, QString(R"({"order": "%1", "product": "%2"})").arg(order, productId)});
    return {{"outcome", "bought"}};
}

void ProductStore::close(const QString& order)
{
    for (Sale& sale : _sales)
        sale.open = sale.open && sale.order != order;
}

Value ProductStore::goods() const
{
    Value all = Value::list();
    for (const char* list : {"DOZID.readGoodsQNList", "DOZID.readGoodsPracticeTicketList"}) {
        const Value reply = _replies.find(list).payload;
        for (const Value& item : reply["goods"])
            all.append(item);
    }
    return all;
}
