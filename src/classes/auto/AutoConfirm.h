// Starts an automatic practice of the chosen type: a timed one for money, or an immediate one for tickets. The server
// checks whether the user can pay for it.
#pragma once

#include "classes/common/practice/PracticeTypeCard.h"
#include "social/Screen.h"

struct AutoRunHandlers {
    Handler<> onStarted;
    Handler<const Value&> onTicketResult;
    Handler<> onTicketFault; // it is unclear whether the tickets have been spent
};

class AutoConfirm : public Screen {
public:
    void init(const PracticeType& type, const QStringList& kinds, Handler<> onReturn, const AutoRunHandlers& handlers);

private:
    void showOffer(ButtonMotion& button, int tickets, int practices);
    void startTimedRun();
    void runForTickets(int tickets);
    void onSuccessTickets(const Value& result);

    Part<PracticeTypeCard> _card{this, "card"};
    Part<ButtonMotion> _timedBtn{this, "btn00"};
    Part<ButtonMotion> _returnBtn{this, "returnBtn"};

    QString _type;
    AutoRunHandlers _handlers;
};
