// Purchases on an iPhone: every transaction of the store that isn't finished yet is credited by its receipt.
#pragma once

#include "social/payment/PurchaseService.h"

class PaymentIOS : public PurchaseService {
public:
    explicit PaymentIOS(const Ref<TransactionStore>& store) : PurchaseService("DOZID.purchaseQN"), _store(store) {}

    void checkPendingReceipt(Handler<Balance> onEnd) override;
    void getProductDetails(const QStringList& productIds, Handler<const std::vector<StoreProductRecord>&> onSuccess,
        Handler<> onFault) override;
    void executePayment(
        const QString& productId, Handler<Balance> onSuccess, Handler<> onFault, Handler<> onCancel) override;

private:
    void creditPending(const OnCredited& onEnd);
    void close(const QString& transaction, Handler<> onSuccess, Handler<> onFault) override;

    const Ref<TransactionStore> _store;
};
