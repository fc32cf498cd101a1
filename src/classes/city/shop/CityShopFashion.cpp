#include "classes/city/shop/CityShopFashion.h"

#include "classes/common/host/TopUp.h"
#include "classes/common/library/Amount.h"
#include "classes/common/library/EnabledLook.h"
#include "social/SocialInfo.h"
#include "social/payment/PurchaseService.h"

#include <algorithm>

static const SymbolClass<CityShopFashion> symbol("CityShopFashion");

namespace {

// The figure in the confirmation's box.
constexpr double figureScale = 0.7;
constexpr QPointF figurePlace(-60, -96);

Ref<Avatar> makeFigure(const Value& look)
{
    const Ref<Avatar> figure = make<Avatar>();
    figure->setScale(figureScale);
    figure->setPosition(figurePlace.x(), figurePlace.y());
    figure->init({}, look);
    return figure;
}

} // namespace

void CityShopFashion::init(Handler<> onReady, Handler<> onReturn)
{
    _onReturn = std::move(onReturn);
    _retryBtn->onExecute({this, &CityShopFashion::onTapRetryBtn});
    _buyBtn->onExecute({this, &CityShopFashion::onTapBuyBtn});
    _paymentBtn->onExecute({this, topUp});
    SocialInfo::instance().payment->onBalance = {this, &CityShopFashion::writeTextMoney};
    enter({"readGoodsFashionList", "readGoodsFashionAccList"}, {this, [=, this] { onCompleteAvatar(onReady); }},
        _onReturn);
}

void CityShopFashion::onCompleteAvatar(const Handler<>& onReady)
{
    writeTextMoney(playerData()["money"].integer());
    showTotal();
    onReady();
}

void CityShopFashion::prepareList(FashionList& list)
{
    list.tile = "FashionPriceTile";
    list.marked = _chosen[list.key]["bid"];
}

void CityShopFashion::onPick(const QString& key, const Value& item)
{
    if (item["bid"].integer() == playerData()[key]["bid"].integer())
        _chosen.remove(key);
    else
        _chosen.set(key, item);
    showTotal();
    FittingRoom::onPick(key, item);
}

void CityShopFashion::onTapRetryBtn()
{
    _chosen = Value::record();
    showTotal();
    undoPicks();
}

qint64 CityShopFashion::total() const
{
    qint64 sum = 0;
    for (const auto& [key, item] : _chosen.entries())
        sum += item["price"].integer();
    return sum;
}

void CityShopFashion::showTotal()
{
    showAmount(_priceTxt, total(), "QN$", Qt::black);
    showEnabled(*_buyBtn, total() > 0);
}

void CityShopFashion::writeTextMoney(qint64 money)
{
    _money = money;
    _balance->show(money);
    if (_confirm)
        _confirm->showMoney(money);
}

void CityShopFashion::onTapBuyBtn()
{
    if (total() <= 0)
        return;
    const auto isBought = [](const Value::Entry& part) { return part.value["bid"].integer() > 0; };
    closeList();
    _confirm = &_dialog.show<CityShopConfirm>({.place = SubScreen::Dialog, .replaces = {_keeper}});
    _confirm->init({"ファッションアイテム", std::ranges::count_if(_chosen.entries(), isBought), total()},
        {this, &CityShopFashion::pay}, _dialog.back());
    _confirm->showMoney(_money);
    _confirm->box->addChild(makeFigure(avatarData()));
}

void CityShopFashion::pay()
{
    Value args = Value::record();
    for (const QString& key : keys())
        args.set(key, _chosen.contains(key) ? _chosen[key]["bid"] : Value(0));
    callLoading("writePayAndEquipFashion", args, {this, &CityShopFashion::onSuccessPay});
}

void CityShopFashion::onSuccessPay()
{
    _onReturn();
    tell("ファッションアイテムを購入しました。");
}
