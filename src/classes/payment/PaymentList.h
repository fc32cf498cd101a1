// One of the goods in the shop: its picture, how much a yen buys, and the button with the price.
#pragma once

#include "base/Value.h"
#include "button/ButtonMotion.h"
#include "platform/TransactionStore.h"

class PaymentList : public Clip {
public:
    void init(const Value& goods, const StoreProductRecord& product, bool isCurrency, const Handler<>& onBuy);
    void loadPicture(const Handler<>& next);

private:
    Part<TextField> _nameTxt{this, "nameTxt"};
    Part<TextField> _bonusTxt{this, "bonusTxt"};
    Part<> _box{this, "box"};
    Part<ButtonMotion> _buyBtn{this, "buyBtn"};
    Part<TextField> _priceTxt{this, "buyBtn.priceTxt"};
    QString _filename;
};
