#include "classes/city/shop/CityShopConfirm.h"

#include "classes/common/host/TopUp.h"
#include "classes/common/library/Amount.h"

static const SymbolClass<CityShopConfirm> symbol("CityShopConfirm");

void CityShopConfirm::init(const Order& order, Handler<> onBuy, const Handler<>& onClose)
{
    _nameTxt->setText(order.name);
    _countTxt->setText(order.count);
    showAmount(_priceTxt, order.price, "QN$", Qt::black);
    _character->onSpeak("こちらの商品でいいですか？");
    _buyBtn->onExecute(std::move(onBuy));
    _paymentBtn->onExecute({this, topUp});
    _closeBtn->on(Event::Tap, {this, onClose});
}
