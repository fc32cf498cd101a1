#include "classes/city/shop/CityShopGoods.h"

#include "classes/common/host/TopUp.h"
#include "classes/common/library/DataPicture.h"
#include "classes/common/library/EnabledLook.h"
#include "social/SocialInfo.h"
#include "social/payment/PurchaseService.h"

static const SymbolClass<CityShopGoods> symbol("CityShopGoods");

void CityShopGoods::init(const GoodsKind& kind, Handler<> onReady, Handler<> onReturn)
{
    _kind = kind;
    _onReady = std::move(onReady);
    _titleTxt->setText(kind.title);
    QStringList captions;
    for (const GoodsKind::Tab& tab : kind.tabs)
        captions += tab.caption;
    _tabs->setCaptions(captions);
    _tabs->init({this, &CityShopGoods::showTab}, 0, TabRow::SelectedTab::TellsAgain);
    _buyBtn->onExecute({this, &CityShopGoods::onTapBuyBtn});
    _paymentBtn->onExecute({this, topUp});
    _returnBtn->onExecute(std::move(onReturn));

    SocialInfo::instance().payment->onBalance = {this, &CityShopGoods::setMoney};
    call(kind.listCommand, {}, {this, &CityShopGoods::onSuccessRead});
}

void CityShopGoods::onSuccessRead(const Value& reply)
{
    _goods = reply["goods"];
    _onReady();
    _character->onSpeak(_kind.greeting);
    setMoney(reply["player"]["money"].integer());
    showTab(0);
}

void CityShopGoods::showTab(int tab)
{
    Value shown = Value::list();
    for (const Value& goods : _goods) {
        if (_kind.tabs.isEmpty() || _kind.tabs[tab].bids.contains(goods["bid"].integer()))
            shown.append(goods);
    }
    _grid->init(shown, {this, &CityShopGoods::onPick});
    showEnabled(*_buyBtn, false);
}

void CityShopGoods::onPick(const Value& goods)
{
    _character->onSpeak(goods["explanation"].text());
    showEnabled(*_buyBtn, true);
}

void CityShopGoods::setMoney(qint64 money)
{
    _money = money;
    _balance->show(money);
    if (_confirm)
        _confirm->showMoney(money);
}

void CityShopGoods::onTapBuyBtn()
{
    const Value* const goods = _grid->selected();
    if (!goods)
        return;
    _asked = *goods;
    _confirm = &_dialog.show<CityShopConfirm>({.place = SubScreen::Dialog, .replaces = {_character}});
    _confirm->init({_asked["name"].text(), _asked["count"].integer(), _asked["price"].integer()},
        {this, &CityShopGoods::pay}, _dialog.back());
    _confirm->showMoney(_money);
    showDataPicture(_confirm->box, _asked["filename"].text(), CityShopConfirm::boxSize);
}

void CityShopGoods::pay()
{
    callLoading(_kind.payCommand, {{"gid", _asked["gid"]}}, {this, &CityShopGoods::onSuccessPay});
}

void CityShopGoods::onSuccessPay()
{
    setMoney(_money - _asked["price"].integer());
    tell(_asked["name"].text() + "を購入しました。");
}
