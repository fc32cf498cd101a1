// The store of an iPhone. A purchase stays in its list of transactions, even after a restart, until the game finishes
// it.
//
// Every call ends in exactly one of its handlers. A purchase that somebody else has to approve first ends as a failure.
#pragma once

#include "base/Handler.h"

#include <QString>

#include <vector>

// A product as the store describes it.
struct StoreProductRecord {
    QString identifier;
    QString title;
    QString description;
    QString priceLocale; // only an iPhone has it
    double price = 0;
};

class TransactionStore : public Object {
public:
    enum class Outcome { Success, Cancel, Failure };
    struct Transaction {
        QString identifier;
        QString receipt;
    };

    virtual void getProductDetails(
        const QStringList& productIds, Handler<const std::vector<StoreProductRecord>&> onSuccess, Handler<> onFault)
        = 0;
    // Buys one unit. On success the text names the transaction.
    virtual void purchase(const QString& productId, Handler<Outcome, const QString&> onOutcome) = 0;
    virtual void getPendingTransactions(Handler<const std::vector<Transaction>&> onRead) = 0;
    virtual void finish(const QString& transaction, Handler<> onSuccess, Handler<> onFault) = 0;

    Handler<> onApproved; // set by the game; called when a purchase has been approved and is pending
};
