// The shop, laid over everything: sells the in-game currency or practice tickets for money.
//
//     info.paymentType = SocialInfo::Tickets;
//     info.onRemvoeMovie = {this, &AutoMain::returnFromPayment};
//     info.addSceneOnStage(Scene::payment);
#pragma once

#include "classes/common/host/SubScreen.h"
#include "classes/payment/PaymentList.h"
#include "qn/ui/SwipePager.h"
#include "social/SceneModule.h"
#include "social/payment/PurchaseService.h"

class PaymentMain : public SceneModule {
public:
    void init() override;
    void remove() override;

private:
    struct PaymentEntry {
        StoreProductRecord product;
        Value goods;
    };

    void onTapRule1Btn();
    void onTapRule3Btn();
    void onSuccessRead(const Value& reply);
    void onSuccessGetProductDetails(const std::vector<StoreProductRecord>& products);
    void onFaultRead();
    void show(const QString& message);
    void showMoney(qint64 money);
    void onBalance(qint64 money);

    void makeEntry(int i, Container* page);
    void loadPicture(int i, const Handler<>& next) { _pager->entry<PaymentList>(i)->loadPicture(next); }

    void askToBuy(const QString& productId);
    void buy(const QString& productId);
    void onSuccessPayment(PurchaseService::Balance money);
    void onFaultPayment();
    void onCancelPayment();
    void endPayment(const QString& title, const QString& message = {});

    Part<TextField> _titleTxt{this, "titleTxt"};
    Part<> _balance{this, "balance"};
    Part<TextField> _moneyTxt{this, "balance.moneyTxt"};
    Part<> _notice{this, "notice"}; // shown instead of goods
    Part<TextField> _messageTxt{this, "notice.messageTxt"};
    Part<ButtonMotion> _rule1Btn{this, "rule1Btn"};
    Part<ButtonMotion> _rule3Btn{this, "rule3Btn"};
    Part<ButtonMotion> _closeBtn{this, "closeBtn"};
    const Ref<SwipePager> _pager = make<SwipePager>(this);
    SubScreen _rules{this};

    Value _goods;
    std::vector<PaymentEntry> _entries; // the cheapest first
    qint64 _money = 0;
    Handler<qint64> _onBalanceBelow; // the callback of the screen below
    bool _isOpen = false;
    bool _isBuying = false; // from the question to the outcome
};
