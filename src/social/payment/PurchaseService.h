// Sells QN$ through the platform's store, and has the game server credit what the user has bought.
//
//     info.payment->executePayment(goods["product_id"].text(), {this, &PaymentMain::onSuccessPayment},
//         {this, &PaymentMain::onFaultPayment}, {this, &PaymentMain::onCancelPayment});
//
// A purchase is closed in the store only after the server has credited it. If anything fails before, it stays open, and
// the next check or purchase of the same account sends it to the server again, which credits it only once. The store
// does not know the game's accounts, so the device notes which account has bought what.
#pragma once

#include "base/Value.h"
#include "platform/TransactionStore.h"

#include <deque>
#include <optional>

class PurchaseService : public Object {
public:
    using Balance = std::optional<qint64>; // of the user; no value if the server has not sent it

    // Sets the products that the game sells. Call it before checkPendingReceipt.
    virtual void setProductId(const QStringList&) {}

    // Credits purchases that are still open. `onEnd` runs in any case.
    virtual void checkPendingReceipt(Handler<Balance> onEnd) = 0;

    // Reads the products' titles and prices from the store. Leaves out products that the store does not have.
    virtual void getProductDetails(
        const QStringList& productIds, Handler<const std::vector<StoreProductRecord>&> onSuccess, Handler<> onFault)
        = 0;

    // Buys one unit. `onSuccess` runs when the server has credited this purchase, even if others or closing it have
    // failed. After `onFault` it may still be credited later.
    virtual void executePayment(
        const QString& productId, Handler<Balance> onSuccess, Handler<> onFault, Handler<> onCancel)
        = 0;

    // Set by the screen that shows the balance. It gets the balance whenever that may have changed without the screen
    // knowing: a purchase may be approved later, and a call that has failed or was resent may have cost money.
    Handler<qint64> onBalance;
    void refreshBalance(); // for that screen

    void readBalance(const Handler<Balance>& onEnd); // from the server, also for `onBalance`

protected:
    struct OpenPurchase {
        QString identifier; // for closing it in the store
        Value proof;        // for the server
        QString name;       // unique among all purchases
    };
    // The progress of one check or purchase.
    struct Crediting {
        QString bought;             // the identifier of the purchase just made; empty in a check
        Handler<Balance> onSuccess; // none if the user does not wait for it
        Handler<Balance> onFault;   // if that purchase was not credited, or there is none
        std::deque<OpenPurchase> open;
        int attempts = 0; // for the first open purchase
        bool credited = false;
        Balance money;
    };

    // `attempts`: how often a proof is sent if the server answers with a fault.
    PurchaseService(const char* command, int attempts) : _command(command), _attempts(attempts) {}

    void noteBuyer(); // call it before the purchase
    void sendReceipt(Crediting crediting);
    virtual void close(const QString& identifier, Handler<> onSuccess, Handler<> onFault) = 0;

private:
    static bool isOfAnother(const QString& purchase);
    void onSuccessSendReceipt(Crediting crediting, const Value& reply);
    void onEndSendReceipt(const Crediting& crediting);
    void sendNextReceipt(Crediting crediting);
    void conclude(const Crediting& crediting);

    const char* const _command;
    const int _attempts;
    bool _wasFault = false; // whether the call that is ending has ended with a fault
};
