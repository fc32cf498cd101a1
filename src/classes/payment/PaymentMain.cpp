#include "classes/payment/PaymentMain.h"

#include "classes/common/rules/RulesPanel.h"
#include "social/SocialInfo.h"

#include <algorithm>

static const SymbolClass<PaymentMain> symbol("PaymentMain");

namespace {

constexpr int columns = 3;
constexpr double columnWidth = 318;

bool sellsTickets()
{
    return SocialInfo::instance().paymentType == SocialInfo::Tickets;
}

} // namespace

void PaymentMain::init()
{
    _isOpen = true;
    _isBuying = false;
    _balance->setVisible(false);
    _titleTxt->setText(sellsTickets() ? "練習チケットを買う" : "QN$を買う");
    setVisible(false);
    _closeBtn->onExecute({this, [] { SocialInfo::instance().removeSceneOnStage(Scene::payment); }});
    _rule1Btn->onExecute({this, &PaymentMain::onTapRule1Btn});
    _rule3Btn->onExecute({this, &PaymentMain::onTapRule3Btn});

    SocialInfo& info = SocialInfo::instance();
    info.practiceFlag = true;
    _onBalanceBelow = std::exchange(info.payment->onBalance, {this, &PaymentMain::onBalance});
    info.startLoading(); // until the store has answered too
    call(sellsTickets() ? "readGoodsPracticeTicketList" : "readGoodsQNList", {}, {this, &PaymentMain::onSuccessRead},
        {this, &PaymentMain::onFaultRead});
}

void PaymentMain::remove()
{
    Screen::remove();
    _pager->remove();
    _entries.clear();
    if (!std::exchange(_isOpen, false))
        return;
    SocialInfo& info = SocialInfo::instance();
    info.practiceFlag = false;
    info.payment->onBalance = std::exchange(_onBalanceBelow, {});
    info.removeMovieEvent();
}

void PaymentMain::onTapRule1Btn()
{
    _rules.open<RulesPanel>().init(_rules.ready(), _rules.back());
}

void PaymentMain::onTapRule3Btn()
{
    _rules.show({}, create<RulesPanel>("PaymentRule3")).init(_rules.back());
}

void PaymentMain::onSuccessRead(const Value& reply)
{
    _goods = reply["goods"];
    showMoney(reply["player"]["money"].integer());
    QStringList productIds;
    for (const Value& item : _goods)
        productIds += item["product_id"].text();
    SocialInfo::instance().startLoading(); // until the store has answered too
    SocialInfo::instance().payment->getProductDetails(
        productIds, {this, &PaymentMain::onSuccessGetProductDetails}, {this, &PaymentMain::onFaultRead});
}

void PaymentMain::onSuccessGetProductDetails(const std::vector<StoreProductRecord>& products)
{
    for (const StoreProductRecord& product : products) {
        const auto item = std::find_if(_goods.begin(), _goods.end(),
            [&](const Value& goods) { return goods["product_id"].text() == product.identifier; });
        if (item != _goods.end())
            _entries.push_back({product, *item});
    }
    std::stable_sort(_entries.begin(), _entries.end(),
        [](const PaymentEntry& a, const PaymentEntry& b) { return a.product.price < b.product.price; });
    show(_entries.empty() ? "ただいま販売中の商品はありません。" : QString());
}

void PaymentMain::onFaultRead()
{
    show("商品を読み込めませんでした。\n時間をおいて、もう一度お試しください。");
}

void PaymentMain::show(const QString& message)
{
    SocialInfo::instance().stopLoading();
    _notice->setVisible(!message.isEmpty());
    _messageTxt->setText(message);
    _pager->init({.count = int(_entries.size()),
        .perPage = columns,
        .onMake = {this, &PaymentMain::makeEntry},
        .loads = {.onLoad = {this, &PaymentMain::loadPicture}, .pages = 0}});
    setVisible(true);
}

void PaymentMain::showMoney(qint64 money)
{
    _money = money;
    _balance->setVisible(true);
    _moneyTxt->setText(QString::number(money) + "QN$");
}

// Runs when a purchase that seemed to have failed, or waited for approval, may have been credited.
void PaymentMain::onBalance(qint64 money)
{
    showMoney(money);
    _onBalanceBelow(money);
}

void PaymentMain::makeEntry(int i, Container* page)
{
    const PaymentEntry& entry = _entries[size_t(i)];
    const Handler<> onBuy(this, [this, productId = entry.product.identifier] { askToBuy(productId); });
    const Ref<PaymentList> list = create<PaymentList>();
    list->init(entry.goods, entry.product, !sellsTickets(), onBuy);
    list->setX(columnWidth * (i % columns));
    page->addChild(list);
}

void PaymentMain::askToBuy(const QString& productId)
{
    if (std::exchange(_isBuying, true))
        return;
    SocialInfo::instance().alert({}, "ゲーム利用規約を承諾の上、ご購入下さい。", "OK",
        {this, [=, this] { buy(productId); }}, "CANCEL", {this, [this] { _isBuying = false; }});
}

void PaymentMain::buy(const QString& productId)
{
    SocialInfo& info = SocialInfo::instance();
    info.startLoading();
    info.payment->executePayment(productId, {this, &PaymentMain::onSuccessPayment},
        {this, &PaymentMain::onFaultPayment}, {this, &PaymentMain::onCancelPayment});
}

void PaymentMain::onSuccessPayment(PurchaseService::Balance money)
{
    showMoney(money.value_or(_money));
    SocialInfo::instance().onSuccessPayment(_money);
    endPayment("ご購入ありがとうございました。");
}

void PaymentMain::onFaultPayment()
{
    endPayment("購入に失敗しました。", "お支払いが済んでいる場合は、次回のゲーム開始時に反映されます。");
}

void PaymentMain::onCancelPayment()
{
    endPayment("購入がキャンセルされました。");
}

void PaymentMain::endPayment(const QString& title, const QString& message)
{
    _isBuying = false;
    SocialInfo::instance().stopLoading();
    SocialInfo::instance().alert(title, message);
}
