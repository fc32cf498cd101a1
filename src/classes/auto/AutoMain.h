// The scene in which a coach trains the user's player while the user does not play. Depending on the server's reply it
// shows the choice of a practice, the one that is under way, or its result. It always leaves to the ground.
#pragma once

#include "chara/ChatterCharacter.h"
#include "classes/common/host/SubScreen.h"
#include "social/SceneModule.h"

class AutoMain : public SceneModule {
public:
    void init() override;
    void remove() override;

private:
    void readState();
    void onSuccessRead(const Value& reply);
    void readTickets();
    void onSuccessReadTickets(const Value& reply);
    void showTickets(const Value& reply);
    void showResult(const Value& result, bool isTicket);
    void onTicketResult(const Value& result);
    void onRunOver();
    void onTapPaymentBtn();
    void returnFromPayment();
    void forgetPayment();

    Part<ChatterCharacter> _secretary{this, "secretary"};
    Part<TextField> _countText{this, "countText"};
    Part<ButtonMotion> _paymentBtn{this, "paymentBtn"};
    SubScreen _screen{this};

    bool _shopping = false;
};
