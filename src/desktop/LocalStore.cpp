#include "desktop/LocalStore.h"

#include "amf/AmfConnector.h"
#include "platform/Settings.h"
#include "runtime/Clock.h"

#include <QLocale>

namespace {

constexpr Seconds patience = 10s;

class LocalInventoryStore : public InventoryStore {
public:
    explicit LocalInventoryStore(const Ref<PurchaseSheet>& sheet) : _sheet(sheet) {}

    void initialise(const QString&) override {}

    void restore(const QStringList& productIds, Handler<> onSuccess, Handler<> onFault) override
    {
        const auto onRead = [=, this](const Value& reply) {
            _inventory = reply;
            onSuccess();
        };
        readInventory(productIds, {this, onRead}, onFault);
    }

    std::optional<Product> productDetails(const QString& productId) const override
    {
        const Value product = find("products", productId);
        if (product.isNothing())
            return std::nullopt;
        return Product{product["title"].text(), product["description"].text(),
            "￥" + QLocale(QLocale::Japanese).toString(product["price"].integer())};
    }

    std::optional<Purchase> purchaseDetails(const QString& productId) const override
    {
        const Value purchase = find("purchases", productId);
        if (purchase.isNothing())
            return std::nullopt;
        return Purchase{productId, purchase["receipt"].text(), purchase["signature"].text()};
    }

    void purchase(const QString& productId, Handler<Outcome, const QString&> onOutcome) override
    {
        const auto onSold = [=](const Value& reply) {
            static const QHash<QString, Outcome> outcomes{
                {"bought", Outcome::Success}, {"owned", Outcome::AlreadyOwned}};
            const QString outcome = reply["outcome"].text();
            onOutcome(outcomes.value(outcome, Outcome::Error), outcome);
        };
        sell(_sheet, {{"product_id", productId}, {"once", true}}, {this, onSold});
    }

    void consume(const QString& productId, Handler<> onSuccess, Handler<> onFault) override
    {
        callStore("STORE.writeClose", {{"order", find("purchases", productId)["order"]}}, {this, [=] { onSuccess(); }},
            onFault);
    }

private:
    Value find(const char* list, const QString& productId) const
    {
        for (const Value& item : _inventory[list]) {
            if (item["product_id"].text().toLower() == productId)
                return item;
        }
        return {};
    }

    const Ref<PurchaseSheet> _sheet;
    Value _inventory; // as loaded last
};

} // namespace

void callStore(
    const QString& command, const Value& args, const Handler<const Value&>& onSuccess, const Handler<>& onFault)
{
    const Ref<AmfConnector> connector = make<AmfConnector>(Settings::instance().baseUrl() + "store/");
    AmfConnector* const call = connector; // lives as long as the timer
    const auto giveUp = [=] {
        connector->close();
        onFault();
    };
    const Weak<Timer> timeout = after(patience, {call, giveUp});
    const auto onResult = [=](const Value& reply) {
        timeout->stop();
        onSuccess(reply[1]);
    };
    const auto onStatus = [=] {
        timeout->stop();
        onFault();
    };
    connector->connect();
    connector->load(args, {}, command, {call, onResult}, {call, onStatus});
}

void readInventory(const QStringList& productIds, const Handler<const Value&>& onSuccess, const Handler<>& onFault)
{
    Value ids = Value::list();
    for (const QString& id : productIds)
        ids.append(id);
    callStore("STORE.readInventory", {{"product_ids", ids}}, onSuccess, onFault);
}

void sell(PurchaseSheet* sheet, const Value& args, const Handler<const Value&>& onSold)
{
    const auto onAnswer = [=](const QString& answer) {
        if (answer != "bought")
            return onSold({{"outcome", answer}});
        callStore("STORE.writePurchase", args, onSold, {sheet, [=] { onSold({{"outcome", "no answer"}}); }});
    };
    sheet->ask(args["product_id"].text(), {sheet, onAnswer});
}

void useLocalStore(const Ref<PurchaseSheet>& sheet)
{
    Platform::instance().inventoryStore = make<LocalInventoryStore>(sheet);
}
