// The fashion shop: the user's player tries on what is for sale. All new items are bought and put on together.
#pragma once

#include "classes/city/shop/CityShopConfirm.h"
#include "classes/common/fashion/FittingRoom.h"
#include "classes/common/host/SubScreen.h"

class CityShopFashion : public FittingRoom {
public:
    void init(Handler<> onReady, Handler<> onReturn);

private:
    void onCompleteAvatar(const Handler<>& onReady);
    void prepareList(FashionList& list) override;
    void onPick(const QString& key, const Value& item) override;
    void onTapRetryBtn();
    qint64 total() const;
    void showTotal();
    void writeTextMoney(qint64 money);

    void onTapBuyBtn();
    void pay();
    void onSuccessPay();

    Part<> _keeper{this, "keeper"};
    Part<CityBalance> _balance{this, "balance"};
    Part<TextField> _priceTxt{this, "priceTxt"};
    Part<ButtonMotion> _retryBtn{this, "retryBtn"};
    Part<ButtonMotion> _buyBtn{this, "buyBtn"};
    Part<ButtonMotion> _paymentBtn{this, "paymentBtn"};

    SubScreen _dialog{this};
    Weak<CityShopConfirm> _confirm;

    Handler<> _onReturn;
    Value _chosen = Value::record(); // the items that differ from what is worn, by their part
    qint64 _money = 0;
};
