// Buys for money in the platform's store, and has the game server credit what was bought.
//
//     info.payment->executePayment(goods["product_id"].text(), {this, &PaymentMain::onSuccessPayment},
//         {this, &PaymentMain::onFaultPayment}, {this, &PaymentMain::onCancelPayment});
//
// A purchase is closed in the store only when the server has answered for it. Whatever stops on the way, it stays open
// there, and the next check or purchase of the same account brings it to the server again, which credits it once. No
// store knows the accounts of a device: the device notes who has bought.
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

    // Buys one unit. `onSuccess` runs when this purchase has been credited, whatever has come of others and of
    // closing it; after `onFault` it may still be credited later.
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
        QString identifier; // by which the store closes it
        Value proof;        // what the server asks for
        QString name;       // that no other purchase ever has
    };
    // What one check or purchase has to credit, and how far it has come.
    struct Crediting {
        QString bought;             // the identifier of the purchase just made; empty in a check
        Handler<Balance> onSuccess; // while it is there, somebody waits under the loading indicator
        Handler<Balance> onFault;   // that purchase was not credited, or there is none
        std::deque<OpenPurchase> open;
        int attempts = 0; // for the first of them
        bool credited = false;
        Balance money;
    };

    // `attempts`: how often a proof is sent while the server answers with a fault.
    PurchaseService(const char* command, int attempts) : _command(command), _attempts(attempts) {}

    void noteBuyer(); // before the store sells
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
    bool _wasFault = false; // the call that is ending
};
