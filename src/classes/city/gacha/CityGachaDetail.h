// One kind of gacha: its machine, the buttons for one pull and for ten, and the question before a pull. The server
// decides whether the user can afford it.
#pragma once

#include "chara/ChatterCharacter.h"
#include "classes/city/CityBalance.h"
#include "classes/city/gacha/GachaKind.h"
#include "classes/common/host/LiftedParts.h"
#include "classes/common/host/SubScreen.h"

class CityGachaDetail : public Screen {
public:
    void init(const GachaKind& kind, Handler<> onReady, Handler<> onReturn);

private:
    void onSuccessRead(const Value& reply);
    void showInfo(const Value& reply);
    QString costOf(const GachaKind::Pull& pull) const;
    void setBalance(qint64 balance);
    void showChoice();
    void choosePull(const GachaKind::Pull& pull, int times);
    void showOrder(int times, const QString& cost);
    void onTapReturnBtn();
    void onTapListBtn();
    void onTapGachaBtn();
    void onFailPull();
    void onSuccessPull(const Value& prizes);
    void congratulate();
    void onPrizesSeen();

    Part<ChatterCharacter> _character{this, "character"};
    Part<TextField> _titleTxt{this, "titleTxt"};
    Part<> _body{this, "body"};
    Part<> _choice{this, "choice"};
    Part<ButtonMotion> _gacha1Btn{this, "choice.gacha1Btn"};
    Part<ButtonMotion> _gacha10Btn{this, "choice.gacha10Btn"};
    Part<ButtonMotion> _listBtn{this, "choice.listBtn"};
    Part<> _confirm{this, "confirm"};
    Part<> _pulls{this, "confirm.pulls"};
    Part<TextField> _pullsTxt{this, "confirm.pullsTxt"};
    Part<TextField> _costTxt{this, "confirm.costTxt"};
    Part<TextField> _purseTxt{this, "confirm.purseTxt"};
    Part<TextField> _confirmTxt{this, "confirm.txt"};
    Part<CityBalance> _balancePlate{this, "confirm.balance"};
    Part<ButtonMotion> _gachaBtn{this, "confirm.gachaBtn"};
    Part<ButtonMotion> _paymentBtn{this, "confirm.paymentBtn"};
    Part<ButtonMotion> _closeBtn{this, "closeBtn"};
    Part<ButtonMotion> _returnBtn{this, "returnBtn"};

    SubScreen _over{this};
    LiftedParts _lifted{this};
    const GachaKind* _kind = nullptr;
    Handler<> _onReady;
    Handler<> _onReturn;
    Value _info;
    qint64 _balance = 0; // QN$ or tickets
    QString _executeCommand;
    qint64 _cost = 0; // of the chosen pull, in the unit of the balance
};
