// The drink shop and the ticket shop: goods to pick from, and their purchase.
#pragma once

#include "chara/ChatterCharacter.h"
#include "classes/city/shop/CityShopConfirm.h"
#include "classes/city/shop/CityShopGrid.h"
#include "classes/common/host/SubScreen.h"
#include "qn/ui/TabRow.h"

struct GoodsKind {
    struct Tab {
        QString caption;
        QList<qint64> bids;
    };

    QString title;
    QString greeting;
    QString listCommand;
    QString payCommand;
    QList<Tab> tabs; // empty: all goods are in one list
};

class CityShopGoods : public Screen {
public:
    void init(const GoodsKind& kind, Handler<> onReady, Handler<> onReturn);

private:
    void onSuccessRead(const Value& reply);
    void showTab(int tab);
    void onPick(const Value& goods);
    void setMoney(qint64 money);

    void onTapBuyBtn();
    void pay();
    void onSuccessPay();

    Part<TextField> _titleTxt{this, "titleTxt"};
    Part<CityBalance> _balance{this, "balance"};
    Part<TabRow> _tabs{this, "tabs"};
    Part<CityShopGrid> _grid{this, "grid"};
    Part<ChatterCharacter> _character{this, "character"};
    Part<ButtonMotion> _buyBtn{this, "buyBtn"};
    Part<ButtonMotion> _paymentBtn{this, "paymentBtn"};
    Part<ButtonMotion> _returnBtn{this, "returnBtn"};

    SubScreen _dialog{this};
    Weak<CityShopConfirm> _confirm;

    GoodsKind _kind;
    Handler<> _onReady;
    Value _goods;
    Value _asked; // the goods on the confirmation
    qint64 _money = 0;
};
