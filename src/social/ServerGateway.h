// The one road from any screen to the game server: sends a command, waits, tries again, asks the user when nothing
// helps, and reads the status of the reply.
//
// One command is under way at a time; others wait their turn. Nobody waits for a query whose asker has left, or is told
// how it ends. However a call ends, the user is left with a screen that works: unless a success reaches its asker, the
// loading indicator is taken down as soon as no other call waits.
//
// A command that changes something may have been carried out although no answer has come. It is sent again only when
// the user says so, not by the taps of a finger that goes on where it has paid; and its answer counts however late it
// comes. Whose asker finds out by himself what has become of it, is sent once.
#pragma once

#include "amf/AmfConnector.h"
#include "runtime/Clock.h"
#include "social/ScreenServices.h"

#include <deque>

class ServerGateway : public Object {
public:
    using OnAnswer = AmfConnector::OnAnswer;

    struct Session {
        Handler<> goHome;
        Handler<> goToTitle;
        Handler<> onDoubt; // a command has failed, or was sent again, and may have changed more than its asker knows
        std::function<bool()> hasHome; // not before the login, nor while the user signs up
    };

    ServerGateway(const QString& address, const Ref<ScreenServices>& screen, Session session);

    // `onSuccess` gets the payload, `onFault` what the server gives as the reason for a fault. `onEnd` runs once when
    // the call has ended in any way but with success, a fault included. Where it is there for a command that changes
    // something, it is the screen's way on: no failure leads the user home, away from what he has made. `loading`:
    // under the loading indicator, which is down again when `onSuccess` runs. `once`: without an answer the user is not
    // asked, as `onEnd` finds out what has become of the command.
    void send(OnAnswer onSuccess, OnAnswer onFault, const QString& command, const Value& args, Handler<> onEnd = {},
        bool loading = false, bool once = false);

    // For a call's handlers: what may have changed although it has failed, or more than its answer tells. `read` asks
    // for it once nobody else waits. It is read behind the user's back: every other call goes first, no word is said of
    // a failure, and it is tried again until it succeeds.
    void readInDoubt(const Handler<>& read) { _doubts.push_back(read); }

    // Forgets all calls, and the question whether to go on: the user has left. None of their handlers will run.
    void dropCalls();

private:
    struct Call {
        OnAnswer onSuccess;
        OnAnswer onFault;
        QString command;
        Value args;
        Handler<> onEnd;
        bool loading = false;
        bool once = false;
        int indicator = 0;    // whose it was sent under, as ScreenServices numbers them
        Handler<> doubt;      // for which it reads behind the user's back
        bool isAgain = false; // sent once more by the user, and perhaps carried out the first time

        bool isQuiet() const { return doubt != nullptr; }
        bool isPointless() const;
        bool isRepeatable() const;
        bool leadsHome() const { return isRepeatable() || !onEnd; }
    };

    void startSeries();
    void startAttempt();
    void stopWaiting();
    OnAnswer answerTo(void (ServerGateway::*take)(const Value&));
    void onReply(const Value& reply);
    void onRefusal(int status, const Value& payload);
    void onFaultAnswer(const Value& reason);
    void onUnreadable();
    void onTimeout();
    void askToGoOn();
    void onGoOn();
    void onGiveUp();
    void onSessionOver();
    AlertButton okAfter(const Call& call) const;
    void endDoubts();
    bool dropQuietCall();
    bool dropIfPointless();
    Call takeCall();
    void endWithoutSuccess(const Call& call);
    void leaveIndicatorOf(const Call& call);
    void startNext();

    const QString _address;
    const Ref<ScreenServices> _screen;
    const Session _session;
    Ref<AmfConnector> _connector;
    std::deque<Call> _calls; // the first one is under way
    Ref<Timer> _timeout;
    Ref<Timer> _askerWatch;        // runs with the time-out
    Handler<> _lateAnswer;         // came while the user was being asked
    int _attempts = 0;             // of the present series
    bool _busy = false;            // until the server has answered, or the user
    std::deque<Handler<>> _doubts; // until nobody else waits
    Handler<> _doubt;              // for which is being sent
    int _leftIndicator = 0;        // whose asker will not take it down
};
