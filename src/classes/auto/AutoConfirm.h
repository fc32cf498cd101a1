// Starts an automatic practice of the chosen type: by time, or at once for tickets. The server checks what the user
// has.
#pragma once

#include "classes/common/practice/PracticeTypeCard.h"
#include "social/Screen.h"

class AutoConfirm : public Screen {
public:
    void init(const PracticeType& type, const QStringList& kinds, Handler<> onReturn, Handler<> onStarted,
        Handler<const Value&> onTicketResult);

private:
    void showOffer(ButtonMotion& button, int tickets, int practices);
    void armOffers();
    void startTimedRun();
    void onSuccessStart();
    void runForTickets(int tickets);
    void onSuccessTickets(const Value& result);

    Part<PracticeTypeCard> _card{this, "card"};
    Part<ButtonMotion> _timedBtn{this, "btn00"};
    Part<ButtonMotion> _returnBtn{this, "returnBtn"};

    QString _type;
    Handler<> _onStarted;
    Handler<const Value&> _onTicketResult;
};
