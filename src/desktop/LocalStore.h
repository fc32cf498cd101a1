// The store of an Android device on a computer that has none: the local server sells.
#pragma once

#include "base/Value.h"
#include "platform/Platform.h"

// Where the store asks its customer. This one pays without being asked.
class PurchaseSheet : public Object {
public:
    // "bought", "cancelled", "approved later", or why it has failed
    virtual void ask(const QString&, Handler<const QString&> onAnswer) { onAnswer("bought"); }
};

void useLocalStore(const Ref<PurchaseSheet>& sheet = make<PurchaseSheet>());

// What any store does at the local server (server/writes/Purchases.cpp). One of two handlers always runs. `onSold` gets
// the server's reply, or one whose `outcome` is the customer's word.
void callStore(
    const QString& command, const Value& args, const Handler<const Value&>& onSuccess, const Handler<>& onFault);
void readInventory(const QStringList& productIds, const Handler<const Value&>& onSuccess, const Handler<>& onFault);
void sell(PurchaseSheet* sheet, const Value& args, const Handler<const Value&>& onSold);
