// The store of an Android device. A purchase stays owned, even after a restart, until the game consumes it. Until then
// the store doesn't sell the product again.
//
// Every call that takes handlers ends in exactly one of them.
#pragma once

#include "base/Handler.h"

#include <QString>

#include <optional>

class InventoryStore : public Object {
public:
    enum class Outcome { Success, AlreadyOwned, Error };
    struct Product {
        QString title; // with the game's name behind it, in brackets
        QString description;
        QString price; // as it is shown: "￥1,200"
    };
    struct Purchase {
        QString productId;
        QString signedData;
        QString signature;
    };

    virtual void initialise(const QString& publicKey) = 0;

    // Loads the products that the two functions below look up: these, or the whole inventory when none is named.
    virtual void restore(const QStringList& productIds, Handler<> onSuccess, Handler<> onFault) = 0;
    virtual std::optional<Product> productDetails(const QString& productId) const = 0;
    virtual std::optional<Purchase> purchaseDetails(const QString& productId) const = 0; // none: not owned

    virtual void purchase(const QString& productId, Handler<Outcome, const QString&> onOutcome) = 0; // the error's text
    virtual void consume(const QString& productId, Handler<> onSuccess, Handler<> onFault) = 0;
};
