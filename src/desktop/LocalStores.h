// The stores of both kinds of phone on a computer that has neither: the local server sells.
#pragma once

#include "base/Handler.h"
#include "social/Screen.h"

#include <QString>

// Where the store asks its customer. This one pays without being asked.
class PurchaseSheet : public Object {
public:
    // "bought", "cancelled", "approved later", or why it has failed
    virtual void ask(const QString&, Handler<const QString&> onAnswer) { onAnswer("bought"); }
};

void useLocalStores(const Ref<PurchaseSheet>& sheet = make<PurchaseSheet>());
