#include "social/payment/PaymentAndroid2.h"

#include "platform/Platform.h"
#include "runtime/Clock.h"

#include <QRegularExpression>

namespace {

constexpr Seconds pauseBeforeRetry = 1s; // the store's service may still be starting
constexpr int receiptAttempts = 1;

const QString alreadyOwned = "Unable to buy item (response: 7:Item Already Owned)";

// The store needs the products' ids in lower case.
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
    : PurchaseService("DOZID.purchaseQNAndroid", receiptAttempts),
      _store(store)
{
    if (checkStore())
        _store->initialise(apiKey);
}

// On a Windows computer the game runs without a store.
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
        creditOwned(_productIds, {.onSuccess = onEnd, .onFault = onEnd});
    else
        onEnd({});
}

void PaymentAndroid2::getProductDetails(
    const QStringList& productIds, Handler<const std::vector<StoreProductRecord>&> onSuccess, Handler<> onFault)
{
    if (_store)
        _store->restore(inStore(productIds), {this, [=, this] { onSuccess(recordsOf(productIds)); }}, onFault);
    else
        onSuccess({});
}

std::vector<StoreProductRecord> PaymentAndroid2::recordsOf(const QStringList& productIds) const
{
    std::vector<StoreProductRecord> records;
    for (const QString& id : productIds) {
        if (const auto product = _store->productDetails(id.toLower()))
            records.push_back(recordOf(id, *product));
    }
    return records;
}

void PaymentAndroid2::executePayment(
    const QString& productId, Handler<Balance> onSuccess, Handler<> onFault, Handler<> onCancel)
{
    if (!_store)
        return onFault();
    const Crediting crediting{productId.toLower(), onSuccess, {this, [=] { onFault(); }}};
    noteBuyer();
    _store->purchase(crediting.bought,
        {this, [=, this](auto outcome, auto error) { onOutcome(outcome, error, crediting, onCancel); }});
}

void PaymentAndroid2::onOutcome(
    InventoryStore::Outcome outcome, const QString& error, const Crediting& crediting, const Handler<>& onCancel)
{
    const QStringList bought(crediting.bought);
    if (outcome != InventoryStore::Outcome::Error)
        return creditOwned(bought, crediting);
    if (error == alreadyOwned)
        return creditOwned(inStore(bought + _productIds), crediting);
    _store->restore(bought, {this, [=, this] { onRestoreAfterError(crediting, onCancel); }},
        {this, [=] { crediting.onFault({}); }});
}

// The store may have charged in spite of an error: its answer was lost, or the payment took too long.
void PaymentAndroid2::onRestoreAfterError(const Crediting& crediting, const Handler<>& onCancel)
{
    if (_store->purchaseDetails(crediting.bought))
        creditOwned({crediting.bought}, crediting);
    else
        onCancel();
}

void PaymentAndroid2::restore(
    const QStringList& productIds, const Handler<>& onSuccess, const Handler<>& onFault, int tries)
{
    const Handler<> again{this, [=, this] { restore(productIds, onSuccess, onFault, tries - 1); }};
    const Handler<> retry{this, [=] { after(pauseBeforeRetry, again); }};
    _store->restore(productIds, onSuccess, tries > 1 ? retry : onFault);
}

void PaymentAndroid2::creditOwned(const QStringList& productIds, const Crediting& crediting)
{
    restore(productIds, {this, [=, this] { onRestoreOwned(productIds, crediting); }},
        {this, [=] { crediting.onFault({}); }});
}

// Credits the last product first.
void PaymentAndroid2::onRestoreOwned(const QStringList& productIds, Crediting crediting)
{
    for (const QString& id : productIds) {
        if (const auto purchase = _store->purchaseDetails(id)) {
            const Value proof{{"signature", purchase->signature}, {"signedData", purchase->signedData}};
            crediting.open.push_front({id, {{"get", proof}}, purchase->signature});
        }
    }
    sendReceipt(std::move(crediting));
}

void PaymentAndroid2::close(const QString& productId, Handler<> onSuccess, Handler<> onFault)
{
    restore({}, {this, [=, this] { _store->consume(productId, onSuccess, onFault); }}, onFault);
}
