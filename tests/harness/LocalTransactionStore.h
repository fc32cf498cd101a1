// Replaces an iPhone's store in tests: the local server sells. A purchase with the outcome "approved later" is approved
// after half a minute.
#pragma once

#include "desktop/LocalStore.h"
#include "runtime/Clock.h"

class LocalTransactionStore : public TransactionStore {
public:
    explicit LocalTransactionStore(const Ref<PurchaseSheet>& sheet) : _sheet(sheet) {}

    void getProductDetails(const QStringList& productIds, Handler<const std::vector<StoreProductRecord>&> onSuccess,
        Handler<> onFault) override
    {
        const auto onRead = [=](const Value& reply) {
            std::vector<StoreProductRecord> records;
            for (const Value& product : reply["products"])
                records.push_back({product["product_id"].text(), product["title"].text(), product["description"].text(),
                    "ja_JP", product["price"].number()});
            onSuccess(records);
        };
        readInventory(productIds, {this, onRead}, onFault);
    }

    void purchase(const QString& productId, Handler<Outcome, const QString&> onOutcome) override
    {
        const auto onSold = [=, this](const Value& reply) {
            static const QHash<QString, Outcome> outcomes{{"bought", Outcome::Success}, {"cancelled", Outcome::Cancel}};
            if (reply["outcome"].text() == "approved later")
                after(30s, {this, [=, this] { approve(productId); }});
            onOutcome(outcomes.value(reply["outcome"].text(), Outcome::Failure), reply["order"].text());
        };
        sell(_sheet, {{"product_id", productId}}, {this, onSold});
    }

    void getPendingTransactions(Handler<const std::vector<Transaction>&> onRead) override
    {
        const auto onReply = [=](const Value& reply) {
            std::vector<Transaction> transactions;
            for (const Value& purchase : reply["purchases"])
                transactions.push_back({purchase["order"].text(), purchase["receipt"].text()});
            onRead(transactions);
        };
        readInventory({}, {this, onReply}, {this, [=] { onRead({}); }});
    }

    void finish(const QString& transaction, Handler<> onSuccess, Handler<> onFault) override
    {
        callStore("STORE.writeClose", {{"order", transaction}}, {this, [=] { onSuccess(); }}, onFault);
    }

private:
    void approve(const QString& productId)
    {
        callStore("STORE.writePurchase", {{"product_id", productId}}, {this, [this] { onApproved(); }}, {});
    }

    const Ref<PurchaseSheet> _sheet;
};
