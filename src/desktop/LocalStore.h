// Replaces an Android device's store on a computer, which has none: the local server sells instead.
#pragma once

#include "base/Value.h"
#include "platform/Platform.h"

// Asks the customer to confirm a purchase. This base class confirms each one itself.
class PurchaseSheet : public Object {
public:
    // "bought", "cancelled", "approved later", or why it has failed
    virtual void ask(const QString&, Handler<const QString&> onAnswer) { onAnswer("bought"); }
};

void useLocalStore(const Ref<PurchaseSheet>& sheet = make<PurchaseSheet>());

// The calls that every store makes to the local server (server/writes/Purchases.cpp). One of the two handlers always
// runs. `onSold` receives the server's reply or, if nothing was bought, a record whose `outcome` is the customer's
// answer.
void callStore(
    const QString& command, const Value& args, const Handler<const Value&>& onSuccess, const Handler<>& onFault);
void readInventory(const QStringList& productIds, const Handler<const Value&>& onSuccess, const Handler<>& onFault);
void sell(PurchaseSheet* sheet, const Value& args, const Handler<const Value&>& onSold);
