#include "social/payment/PaymentIOS.h"

#include "base/Base64.h"

void PaymentIOS::checkPendingReceipt(Handler<Balance> onEnd)
{
    creditPending({this, [=](bool, Balance money) { onEnd(money); }});
}

void PaymentIOS::getProductDetails(
    const QStringList& productIds, Handler<const std::vector<StoreProductRecord>&> onSuccess, Handler<> onFault)
{
    _store->getProductDetails(productIds, std::move(onSuccess), std::move(onFault));
}

// Whatever comes of a purchase, those that were left open are credited with it.
void PaymentIOS::executePayment(
    const QString& productId, Handler<Balance> onSuccess, Handler<> onFault, Handler<> onCancel)
{
    using Outcome = TransactionStore::Outcome;
    const auto onOutcome = [=, this](Outcome outcome) {
        if (outcome == Outcome::Success)
            creditPending({this, [=](bool credited, Balance money) { credited ? onSuccess(money) : onFault(); }});
        else
            checkPendingReceipt({this, [=] { outcome == Outcome::Cancel ? onCancel() : onFault(); }});
    };
    _store->purchase(productId, {this, onOutcome});
}

// In the store's order: a purchase just made comes last.
void PaymentIOS::creditPending(const OnCredited& onEnd)
{
    const auto onRead = [=, this](const std::vector<TransactionStore::Transaction>& transactions) {
        std::deque<OpenPurchase> open;
        for (const auto& [identifier, receipt] : transactions)
            open.push_back({identifier, {{"receipt", Base64::Encode(receipt)}}});
        credit(open, onEnd);
    };
    _store->getPendingTransactions({this, onRead});
}

void PaymentIOS::close(const QString& transaction, Handler<> onSuccess, Handler<> onFault)
{
    _store->finish(transaction, std::move(onSuccess), std::move(onFault));
}
