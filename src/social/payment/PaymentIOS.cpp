#include "social/payment/PaymentIOS.h"

#include "base/Base64.h"
#include "social/SocialInfo.h"

constexpr int receiptAttempts = 3;

PaymentIOS::PaymentIOS(const Ref<TransactionStore>& store)
    : PurchaseService("DOZID.purchaseQN", receiptAttempts),
      _store(store)
{
    if (_store)
        _store->onApproved = {this, &PaymentIOS::onApproved};
}

void PaymentIOS::checkPendingReceipt(Handler<Balance> onEnd)
{
    getPendingTransaction({.onSuccess = onEnd, .onFault = onEnd});
}

void PaymentIOS::getProductDetails(
    const QStringList& productIds, Handler<const std::vector<StoreProductRecord>&> onSuccess, Handler<> onFault)
{
    _store->getProductDetails(productIds, std::move(onSuccess), std::move(onFault));
}

void PaymentIOS::executePayment(
    const QString& productId, Handler<Balance> onSuccess, Handler<> onFault, Handler<> onCancel)
{
    const Crediting crediting{.onSuccess = onSuccess, .onFault = {this, [=] { onFault(); }}};
    noteBuyer();
    _store->purchase(
        productId, {this, [=, this](auto outcome, auto id) { onOutcome(outcome, id, crediting, onCancel); }});
}

// Also credits the purchases that were left open, even if the new one was cancelled or has failed.
void PaymentIOS::onOutcome(
    TransactionStore::Outcome outcome, const QString& transaction, Crediting crediting, const Handler<>& onCancel)
{
    if (outcome == TransactionStore::Outcome::Success)
        crediting.bought = transaction;
    else if (outcome == TransactionStore::Outcome::Cancel)
        crediting.onFault = {this, [=] { onCancel(); }};
    getPendingTransaction(crediting);
}

// Without a session, the next login credits the purchase.
void PaymentIOS::onApproved()
{
    if (!SocialInfo::instance().seid.isEmpty())
        getPendingTransaction({.onFault = {this, &PaymentIOS::refreshBalance}});
}

void PaymentIOS::getPendingTransaction(const Crediting& crediting)
{
    _store->getPendingTransactions({this, [=, this](const Transactions& all) { onReadPending(crediting, all); }});
}

void PaymentIOS::onReadPending(Crediting crediting, const Transactions& pending)
{
    for (const auto& [identifier, receipt] : pending)
        crediting.open.push_back({identifier, {{"receipt", Base64::Encode(receipt)}}, identifier});
    sendReceipt(std::move(crediting));
}

void PaymentIOS::close(const QString& transaction, Handler<> onSuccess, Handler<> onFault)
{
    _store->finish(transaction, std::move(onSuccess), std::move(onFault));
}
