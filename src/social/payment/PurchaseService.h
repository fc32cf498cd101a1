// Buys for money in the platform's store, and has the game server credit what was bought.
//
//     info.payment->executePayment(goods["product_id"].text(), {this, &PaymentMain::onSuccessPayment},
//         {this, &PaymentMain::onFaultPayment}, {this, &PaymentMain::onCancelPayment});
//
// A purchase is closed in the store only when the server has answered for it. Whatever stops on the way, it stays open
// there, and the next check or purchase brings it to the server again, which credits it once.
#pragma once

#include "base/Value.h"
#include "platform/TransactionStore.h"

#include <deque>
#include <optional>

class PurchaseService : public Object {
public:
    using Balance = std::optional<qint64>; // of the user, as the server has told it; none when it has not

    // The products that the game sells. Call it before the check.
    virtual void setProductId(const QStringList&) {}

    // Credits what earlier purchases have left open. `onEnd` runs however that goes.
    virtual void checkPendingReceipt(Handler<Balance> onEnd) = 0;

    // What the store knows of these products, under the identifiers given here. Those that it lacks are left out.
    virtual void getProductDetails(
        const QStringList& productIds, Handler<const std::vector<StoreProductRecord>&> onSuccess, Handler<> onFault)
        = 0;

    // Buys one unit. `onSuccess` runs only when it has been credited; after `onFault` it may still be credited later.
    virtual void executePayment(
        const QString& productId, Handler<Balance> onSuccess, Handler<> onFault, Handler<> onCancel)
        = 0;

protected:
    struct OpenPurchase {
        QString identifier; // by which the store closes it
        Value proof;        // what the server asks for
    };
    using OnCredited = Handler<bool, Balance>; // whether the last one has been credited and closed

    explicit PurchaseService(const char* command) : _command(command) {}

    void credit(std::deque<OpenPurchase> open, const OnCredited& onEnd, bool credited = false, Balance money = {});
    virtual void close(const QString& identifier, Handler<> onSuccess, Handler<> onFault) = 0;

private:
    const char* const _command;
};
