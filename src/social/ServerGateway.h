// Sends commands to the game server, one at a time: waits for the answer, resends, and asks the user when nothing
// helps.
//
// Queries, and changes that are safe to repeat, are resent automatically. A query is dropped when the screen that sent
// it is gone. Any other change is resent only by the user, since the server may have carried it out although no answer
// has arrived. An answer that arrives while the user is being asked still counts.
//
//                                  no answer for 30 s                         the connection breaks
//     queries, repeatable changes  sent three times, then the user is asked   the same
//     other changes                the user is asked                          the user is asked at once
//     CallMode::LoadingOnce        `onEnd` runs                               `onEnd` runs after 10 s
//
// The screen stays usable however a call ends: if it fails, or its caller is gone, the loading indicator is hidden as
// soon as no other call waits.
#pragma once

#include "amf/AmfConnector.h"
#include "runtime/Clock.h"
#include "social/CallMode.h"
#include "social/ScreenServices.h"

#include <deque>

class ServerGateway : public Object {
public:
    using OnAnswer = AmfConnector::OnAnswer;

    struct Session {
        Handler<> goHome;
        Handler<> goToTitle;
        Handler<> readBalance;         // after a change that has failed or was resent, which may have cost money
        std::function<bool()> hasHome; // false before the login, and while the user signs up
    };

    ServerGateway(const QString& address, const Ref<ScreenServices>& screen, Session session);

    // `onSuccess` gets the payload, `onFault` the server's reason for a fault. `onEnd` runs once when the call has
    // ended in any way but with success, a fault included. A change with an `onEnd` never leads home when it fails: the
    // user stays on their screen, with all that they have made there.
    void send(OnAnswer onSuccess, OnAnswer onFault, const QString& command, const Value& args, Handler<> onEnd = {},
        CallMode mode = CallMode::Plain);

    // Runs `read` as soon as no other call waits. The calls that it sends are retried until they succeed, without a
    // message to the user, and every other call goes first.
    void readInBackground(const Handler<>& read);

    // Forgets all calls, and the question whether to resend: the user has left. None of their handlers will run.
    void dropCalls();

private:
    // What happens if a command is sent twice.
    enum class Kind {
        Query,      // nothing: it only reads
        Repeatable, // nothing more than the first time, and the answer is similar
        CountsOnce, // nothing more, but only the first answer contains the result
        Change,     // something may be paid or made twice
    };

    struct Call {
        OnAnswer onSuccess;
        OnAnswer onFault;
        QString command;
        Value args;
        Handler<> onEnd;
        CallMode mode;
        Kind kind;
        int indicator;            // its number in ScreenServices, or `noIndicator`
        Handler<> backgroundRead; // the background read that sent the call, if any
        bool isResent = false;    // the user has resent it: the server may have carried it out the first time

        bool isInBackground() const { return backgroundRead != nullptr; }
        bool isPointless() const { return kind == Kind::Query && !onSuccess && !onFault && !onEnd; } // nobody waits
        bool resendsItself() const { return kind == Kind::Query || kind == Kind::Repeatable; }
        bool leadsHome() const { return resendsItself() || !onEnd; }
    };

    static Kind kindOf(const QString& command);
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
    void startBackgroundReads();
    bool postponeBackgroundCall();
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
    Ref<Timer> _callerWatch; // drops a query when its caller is gone
    Handler<> _lateAnswer;   // came while the user was being asked
    int _attempts = 0;       // in the current series
    bool _busy = false;      // until the server has answered, or the user
    std::deque<Handler<>> _backgroundReads;
    Handler<> _startingRead; // the background read whose calls are being sent
    int _leftIndicator = 0;  // the indicator of an ended call whose caller will not hide it
};
