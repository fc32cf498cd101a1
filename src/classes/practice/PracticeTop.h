// The hub of the practice. It shows the player's indices, the balance and the practice count, and leads through one
// practice after another: type, coach menus, friend, board, result.
#pragma once

#include "chara/ChatterCharacter.h"
#include "classes/common/host/LiftedParts.h"
#include "classes/common/host/SubScreen.h"
#include "social/StatusPanel.h"

class PracticeTop : public Screen {
public:
    void init();

private:
    void onSuccessRead(const Value& reply);
    void build(const Value& reply); // on entry, and again after every board
    void showMoney();
    void showCount();

    void askForType();
    void showCoachMenus();
    bool checkMoneyForMenus(); // tells the user if the money is not enough
    void onMoveSelectFriend();
    void onStartPractice();
    SubScreen::Options inPlaceOfHub() const;
    void onShowBoard();
    void onFinishPractice(const Value& reply, const QStringList& kinds);
    void onBackFromResult(const Value& reply);

    void onTapBookBtn();
    void showQuiz();

    void onSuccessPayment(qint64 money);

    void onTapPlusCountBtn();
    void buyRefill();
    void onEndPayRefill();
    void refill();

    Part<> _back{this, "back"};
    Part<ChatterCharacter> _secretary{this, "secretary"};
    Part<> _panels{this, "panels"};
    Part<StatusPanel> _statusMc{this, "panels.statusMc"};
    Part<TextField> _moneyTxt{this, "panels.moneyTxt"};
    Part<TextField> _countTxt{this, "panels.countTxt"};
    Part<TextField> _restTxt{this, "panels.restTxt"};
    Part<ButtonMotion> _paymentBtn{this, "panels.paymentBtn"};
    Part<ButtonMotion> _plusCountBtn{this, "panels.plusCountBtn"};
    Part<> _signboard{this, "signboard"};

    LiftedParts _lifted{this};
    SubScreen _types{this};
    SubScreen _coachMenus{this};
    SubScreen _friends{this};
    SubScreen _practice{this}; // the board, then its result
    SubScreen _book{this};
    SubScreen _quiz{this};

    Value _reply;
};
