// The shopkeeper's question before a purchase. The host buys, keeps the balance and fills the box.
//
//     _confirm = &_dialog.show<CityShopConfirm>({.place = SubScreen::Dialog});
//     _confirm->init({name, count, price}, {this, &Shop::pay}, _dialog.back());
//     _confirm->showMoney(_money);
//     showDataPicture(_confirm->box, filename, CityShopConfirm::boxSize);
#pragma once

#include "chara/ChatterCharacter.h"
#include "classes/city/CityBalance.h"
#include "social/Screen.h"

class CityShopConfirm : public Screen {
public:
    struct Order {
        QString name;
        qint64 count;
        qint64 price;
    };

    static constexpr QSizeF boxSize{220, 220};

    void init(const Order& order, Handler<> onBuy, const Handler<>& onClose);
    void showMoney(qint64 money) { _balance->show(money); }

    const Part<> box{this, "box"}; // for the goods, centred on its origin

private:
    Part<ChatterCharacter> _character{this, "character"};
    Part<TextField> _nameTxt{this, "nameTxt"};
    Part<TextField> _countTxt{this, "countTxt"};
    Part<TextField> _priceTxt{this, "priceTxt"};
    Part<CityBalance> _balance{this, "balance"};
    Part<ButtonMotion> _buyBtn{this, "buyBtn"};
    Part<ButtonMotion> _paymentBtn{this, "paymentBtn"};
    Part<ButtonMotion> _closeBtn{this, "closeBtn"};
};
