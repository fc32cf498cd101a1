// Starts an automatic practice of the chosen type: by time, or at once for tickets. The server checks what the user
// has.
#pragma once

#include "classes/common/practice/PracticeTypeCard.h"
#include "social/Screen.h"

struct AutoRunHandlers {
    Handler<> onStarted;
    Handler<const Value&> onTicketResult;
    Handler<> onTicketFault; // the tickets may have been spent all the same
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
