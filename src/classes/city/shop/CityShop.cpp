#include "classes/city/shop/CityShop.h"

#include "classes/city/shop/CityShopFashion.h"
#include "classes/city/shop/CityShopGoods.h"
#include "classes/common/host/TopUp.h"

static const SymbolClass<CityShop> symbol("CityShop");

const GoodsKind drinks{.title = "ドリンク",
    .greeting = "ここでは、能力アイテムを購入できるよ。",
    .listCommand = "readGoodsDrinkList",
    .payCommand = "writePayDrink",
    .tabs = {{"攻撃", {1, 3}}, {"守備", {2, 4}}, {"精神", {5}}, {"体力", {6}}}};

const GoodsKind tickets{.title = "チケット",
    .greeting = "ここでは各種チケットを購入できるよ。",
    .listCommand = "readGoodsTicketList",
    .payCommand = "writePayTicket",
    .tabs = {}};

void CityShop::init(Handler<> onReturn)
{
    _character->onSpeak("ここは、ショップよ。能力ドリンクやファッションアイテムなどを購入できるよ。");
    _drinkBtn->onExecute({this, [this] { openGoods(drinks); }});
    _ticketBtn->onExecute({this, [this] { openGoods(tickets); }});
    _fashionBtn->onExecute({this, &CityShop::onTapFashionBtn});
    _paymentBtn->onExecute({this, topUp});
    _returnBtn->onExecute(std::move(onReturn));
}

void CityShop::openGoods(const GoodsKind& kind)
{
    _subShop.open<CityShopGoods>().init(kind, _subShop.ready(), _subShop.back());
}

void CityShop::onTapFashionBtn()
{
    _subShop.open<CityShopFashion>().init(_subShop.ready(), _subShop.back());
}
