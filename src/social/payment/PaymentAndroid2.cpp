#include "social/payment/PaymentAndroid2.h"

#include "platform/Platform.h"
#include "runtime/Clock.h"

#include <QRegularExpression>

namespace {

constexpr Seconds pauseBeforeRetry = 1s; // the store's service may still be starting

const QString alreadyOwned = "Unable to buy item (response: 7:Item Already Owned)";

// The store knows products in lower case only.
QStringList inStore(const QStringList& productIds)
{
    QStringList lower;
    for (const QString& id : productIds)
        lower += id.toLower();
    lower.removeDuplicates();
    return lower;
}

StoreProductRecord recordOf(const QString& productId, const InventoryStore::Product& product)
{
    static const QRegularExpression notInNumbers("[^0-9.]");
    return {.identifier = productId,
        .title = product.title.section(" (", 0, 0),
        .description = product.description,
        .price = QString(product.price).remove(notInNumbers).toDouble()};
}

} // namespace

PaymentAndroid2::PaymentAndroid2(const Ref<InventoryStore>& store, const QString& apiKey)
    : PurchaseService("DOZID.purchaseQNAndroid"),
      _store(store)
{
    if (checkStore())
        _store->initialise(apiKey);
}

// A Windows computer tries the game without a store.
bool PaymentAndroid2::checkStore() const
{
    return _store && !Platform::instance().system.contains("Windows");
}

void PaymentAndroid2::setProductId(const QStringList& productIds)
{
    _productIds = inStore(productIds);
}

void PaymentAndroid2::checkPendingReceipt(Handler<Balance> onEnd)
{
    if (checkStore())
        creditOwned(_productIds, {this, [=](bool, Balance money) { onEnd(money); }});
    else
        onEnd({});
}

void PaymentAndroid2::getProductDetails(
    const QStringList& productIds, Handler<const std::vector<StoreProductRecord>&> onSuccess, Handler<> onFault)
{
    const auto onRestore = [=, this] {
        std::vector<StoreProductRecord> records;
        for (const QString& id : productIds) {
            if (const auto product = _store->productDetails(id.toLower()))
                records.push_back(recordOf(id, *product));
        }
        onSuccess(records);
    };
    _store->restore(inStore(productIds), {this, onRestore}, onFault);
}

void PaymentAndroid2::executePayment(
    const QString& productId, Handler<Balance> onSuccess, Handler<> onFault, Handler<> onCancel)
{
    const QString bought = productId.toLower();
    const OnCredited onEnd(this, [=](bool credited, Balance money) { credited ? onSuccess(money) : onFault(); });
    // An error may hide that the store has charged: its answer was lost, or a payment took too long.
    const auto onError
        = [=, this] { _store->purchaseDetails(bought) ? creditOwned({bought}, onEnd, bought) : onCancel(); };
    const auto onOutcome = [=, this](InventoryStore::Outcome outcome, const QString& error) {
        if (outcome != InventoryStore::Outcome::Error)
            creditOwned({bought}, onEnd, bought);
        else if (error == alreadyOwned)
            creditOwned(inStore(QStringList(bought) + _productIds), onEnd, bought);
        else
            _store->restore({bought}, {this, onError}, onFault);
    };
    _store->purchase(bought, {this, onOutcome});
}

void PaymentAndroid2::restore(
    const QStringList& productIds, const Handler<>& onSuccess, const Handler<>& onFault, int tries)
{
    const auto retry = [=, this] {
        if (tries > 1)
            after(pauseBeforeRetry, {this, [=, this] { restore(productIds, onSuccess, onFault, tries - 1); }});
        else
            onFault();
    };
    _store->restore(productIds, onSuccess, {this, retry});
}

// The last product first. One that was bought stands first in the list, and has to be there.
void PaymentAndroid2::creditOwned(const QStringList& productIds, const OnCredited& onEnd, const QString& bought)
{
    const auto onRestore = [=, this] {
        std::deque<OpenPurchase> open;
        for (const QString& id : productIds) {
            const auto purchase = _store->purchaseDetails(id);
            if (purchase)
                open.push_front({purchase->productId,
                    {{"get", {{"signature", purchase->signature}, {"signedData", purchase->signedData}}}}});
            else if (id == bought)
                return onEnd(false, {});
        }
        credit(std::move(open), onEnd);
    };
    restore(productIds, {this, onRestore}, {this, [=] { onEnd(false, {}); }});
}

void PaymentAndroid2::close(const QString& productId, Handler<> onSuccess, Handler<> onFault)
{
    restore({}, {this, [=, this] { _store->consume(productId, onSuccess, onFault); }}, onFault);
}
