// Purchases on an Android device: credits every product that is owned and not consumed yet. The proof for the server is
// the data that the store has signed.
#pragma once

#include "platform/InventoryStore.h"
#include "social/payment/PurchaseService.h"

class PaymentAndroid2 : public PurchaseService {
public:
    PaymentAndroid2(const Ref<InventoryStore>& store, const QString& apiKey);

    void setProductId(const QStringList& productIds) override;
    void checkPendingReceipt(Handler<Balance> onEnd) override;
    void getProductDetails(const QStringList& productIds, Handler<const std::vector<StoreProductRecord>&> onSuccess,
        Handler<> onFault) override;
    void executePayment(
        const QString& productId, Handler<Balance> onSuccess, Handler<> onFault, Handler<> onCancel) override;

private:
    bool checkStore() const;
    std::vector<StoreProductRecord> recordsOf(const QStringList& productIds) const;
    void onOutcome(
        InventoryStore::Outcome outcome, const QString& error, const Crediting& crediting, const Handler<>& onCancel);
    void onRestoreAfterError(const Crediting& crediting, const Handler<>& onCancel);
    void restore(const QStringList& productIds, const Handler<>& onSuccess, const Handler<>& onFault, int tries = 3);
    void creditOwned(const QStringList& productIds, const Crediting& crediting);
    void onRestoreOwned(const QStringList& productIds, Crediting crediting);
    void close(const QString& productId, Handler<> onSuccess, Handler<> onFault) override;

    const Ref<InventoryStore> _store;
    QStringList _productIds;
};
