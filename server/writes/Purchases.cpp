// Purchases for real money. The game server only credits receipts. The STORE commands stand in for a phone's store, for
// clients without one. This store sells the goods of the game's lists; the id of a product ends in its price in yen. A
// purchase stays open until the client closes it.
//
//     STORE.readInventory  {product_ids}        {products: [{product_id, title, description, price}],
//                                                purchases: [{order, product_id, receipt, signature}]}, the open ones;
//                                               of all products when none is named
//     STORE.writePurchase  {product_id, once}   {outcome, order}: "bought"; "owned" if `once` is set and one is open
//     STORE.writeClose     {order}              {}
//
// A test can replace its answers, as with any command: server.reply("STORE.writePurchase", {{"outcome", "cancelled"}}).
#include "base/Base64.h"
#include "server/Request.h"

#include <QCryptographicHash>
#include <QUuid>

namespace {

// An Android device names products in lower case.
bool isSame(const Value& productId, const Value& other)
{
    return productId.text().compare(other.text(), Qt::CaseInsensitive) == 0;
}

bool names(const Value& productIds, const Value& productId)
{
    return productIds.size() == 0
        || std::any_of(productIds.begin(), productIds.end(), [&](const Value& id) { return isSame(id, productId); });
}

Value goodsOf(const Request& request, const Value& productId)
{
    for (const Value& goods : request.read("store/goods")) {
        if (isSame(goods["product_id"], productId))
            return goods;
    }
    return {};
}

QString signatureOf(const QString& receipt)
{
    const QByteArray secret = "known to the store and the game server";
    return QCryptographicHash::hash(secret + receipt.toUtf8(), QCryptographicHash::Sha256).toBase64();
}

// nullptr if no sale has this value.
Value* findSale(Request& request, const char* key, const QString& value)
{
    Value& sales = request.shared().edit("sales");
    for (int i = 0; i < sales.size(); ++i) {
        if (sales[i][key].text() == value)
            return &sales.edit(i);
    }
    return nullptr;
}

Value openSales(Request& request, const Value& productIds)
{
    Value open = Value::list();
    for (const Value& sale : request.shared()["sales"]) {
        if (!sale["is_closed"].truth() && names(productIds, sale["product_id"]))
            open.append({{"order", sale["order"]}, {"product_id", sale["product_id"]}, {"receipt", sale["receipt"]},
                {"signature", signatureOf(sale["receipt"].text())}});
    }
    return open;
}

Value inventory(Request& request)
{
    const Value& productIds = request.args["product_ids"];
    Value products = Value::list();
    for (const Value& goods : request.read("store/goods")) {
        const QString id = goods["product_id"].text();
        if (names(productIds, id))
            products.append({{"product_id", id}, {"title", goods["name"].text() + " (ピッチフィエスタ)"},
                {"description", goods["name"]}, {"price", id.section('_', -1).toInt()}});
    }
    return {{"products", products}, {"purchases", openSales(request, productIds)}};
}

Value sell(Request& request)
{
    const Value& productId = request.args["product_id"];
    if (goodsOf(request, productId).isNothing())
        return {{"outcome", "failed"}};
    if (request.args["once"].truth() && openSales(request, Value::list({productId})).size() > 0)
        return {{"outcome", "owned"}};

    const QString order = QUuid::createUuid().toString(QUuid::Id128);
    const QString receipt = QString(R"({"order": "%1", "product": "%2"})").arg(order, productId.text());
    request.shared().edit("sales").append({{"order", order}, {"product_id", productId}, {"receipt", receipt}});
    return {{"outcome", "bought"}, {"order", order}};
}

void closeSale(Request& request)
{
    if (Value* const sale = findSale(request, "order", request.args["order"].text()))
        sale->set("is_closed", true);
}

// A receipt is credited once, however often it is sent.
Value credit(Request& request, const QString& receipt)
{
    Value* const sale = findSale(request, "receipt", receipt);
    if (!sale)
        throw Refusal{"ご購入を確認できませんでした。"};
    if (!std::exchange(sale->edit("is_credited"), true).truth()) {
        const Value goods = goodsOf(request, (*sale)["product_id"]);
        request.add(goods["credited_to"].text(), goods["count"].integer());
    }
    return {{"money", request.read("world/purse/money")}};
}

Value creditSignedData(Request& request)
{
    const QString data = request.read("args/get/signedData").text();
    const bool isGenuine = request.read("args/get/signature").text() == signatureOf(data);
    return credit(request, isGenuine ? data : QString());
}

const Command commands[] = {
    {"STORE.readInventory", {}, inventory, Command::Session::None},
    {"STORE.writePurchase", {"product_id"}, sell, Command::Session::None},
    {"STORE.writeClose", {"order"}, closeSale, Command::Session::None},
    {"DOZID.purchaseQN", {"receipt"}, [](Request& r) { return credit(r, Base64::Decode(r.args["receipt"].text())); }},
    {"DOZID.purchaseQNAndroid", {"get"}, creditSignedData},
};

} // namespace
