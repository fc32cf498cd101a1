// Purchases on an iPhone: credits every transaction that isn't finished yet. The proof for the server is its receipt.
#pragma once

#include "social/payment/PurchaseService.h"

class PaymentIOS : public PurchaseService {
public:
    explicit PaymentIOS(const Ref<TransactionStore>& store);

    void checkPendingReceipt(Handler<Balance> onEnd) override;
    void getProductDetails(const QStringList& productIds, Handler<const std::vector<StoreProductRecord>&> onSuccess,
        Handler<> onFault) override;
    void executePayment(
        const QString& productId, Handler<Balance> onSuccess, Handler<> onFault, Handler<> onCancel) override;

private:
    using Transactions = std::vector<TransactionStore::Transaction>;

    void onOutcome(
        TransactionStore::Outcome outcome, const QString& transaction, Crediting crediting, const Handler<>& onCancel);
    void onApproved();
    void getPendingTransaction(const Crediting& crediting);
    void onReadPending(Crediting crediting, const Transactions& pending);
    void close(const QString& transaction, Handler<> onSuccess, Handler<> onFault) override;

    const Ref<TransactionStore> _store;
};
