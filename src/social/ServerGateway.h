// The one road from any screen to the game server: sends a command, waits, tries again, asks the user when nothing
// helps, and reads the status of the reply.
//
// One command is under way at a time; others wait their turn. Nobody waits for a query whose asker has left, or is told
// how it ends. However a call ends, the user is left with a screen that works: unless a success reaches its asker, the
// loading indicator is taken down as soon as no other call waits.
#pragma once

#include "amf/AmfConnector.h"
#include "runtime/Clock.h"
#include "social/ScreenServices.h"

#include <deque>

class ServerGateway : public Object {
public:
    using OnAnswer = AmfConnector::OnAnswer;

    ServerGateway(const QString& address, const Ref<ScreenServices>& screen, Handler<> goHome, Handler<> goToTitle);

    // `onSuccess` gets the payload, `onFault` what the server gives as the reason for a fault. `onEnd` runs once when
    // the call has ended in any way but with success, a fault included. `loading`: under the loading indicator, which
    // is down again when `onSuccess` runs.
    void send(OnAnswer onSuccess, OnAnswer onFault, const QString& command, const Value& args, Handler<> onEnd = {},
        bool loading = false);

    // Forgets all calls, and the question whether to go on: the user has left. None of their handlers will run.
    void dropCalls();

private:
    struct Call {
        OnAnswer onSuccess;
        OnAnswer onFault;
        QString command;
        Value args;
        Handler<> onEnd;
        bool hadAsker = false;      // for its success, when it was sent
        int indicator = 0;          // ScreenServices::timesStarted at that time
        bool endsIndicator = false; // for an earlier call, which has left it up
        bool loading = false;       // it was raised for this call

        bool isPointless() const;
    };

    void startSeries();
    void startAttempt();
    void stopWaiting();
    void onReply(const Value& reply);
    void onRefusal(int status, const Value& payload);
    void onFaultAnswer(const Value& reason);
    void onTimeout();
    void onGiveUp();
    void onSessionOver();
    bool dropIfPointless();
    Call takeCall();
    void releaseIndicator(const Call& ended);
    void startNext();

    const QString _address;
    const Ref<ScreenServices> _screen;
    const Handler<> _goHome;
    const Handler<> _goToTitle;
    Ref<AmfConnector> _connector;
    std::deque<Call> _calls; // the first one is under way
    Ref<Timer> _timeout;
    Ref<Timer> _askerWatch; // runs with the time-out
    int _attempts = 0;      // of the present series
    bool _busy = false;     // until the server has answered, or the user
};
