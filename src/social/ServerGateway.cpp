#include "social/ServerGateway.h"

#include "base/Trace.h"
#include "qn/util/ObjectUtil.h"

namespace {

constexpr Seconds patience = 30s; // before the user is asked
constexpr int noIndicator = -1;
constexpr int attemptsInSeries = 3;          // within `patience`, for calls that are resent automatically
constexpr Seconds watchInterval = 0.1s;      // between two checks whether the caller still exists
constexpr Seconds pauseInBackground = 10s;   // before a background read is retried
constexpr Seconds workAfterDisconnect = 10s; // how long the server may still be working on a change

// The status of a reply.
enum Status {
    replyNone = 0,
    replyOk = 1,
    replyConnectionError = 18,
    replySessionExpired = 50,
    replyMessage = 68,
};

const QString ok = "OK";
const QString connectionFailed = "接続失敗";

bool hasLeft(const ServerGateway::OnAnswer& caller)
{
    return caller != nullptr && !caller;
}

void traceAnswer(const Value& answer)
{
    if (isTracing())
        ObjectUtil::toString(answer);
}

} // namespace

ServerGateway::ServerGateway(const QString& address, const Ref<ScreenServices>& screen, Session session)
    : _address(address),
      _screen(screen),
      _session(std::move(session)),
      _connector(make<AmfConnector>(address))
{
}

ServerGateway::Kind ServerGateway::kindOf(const QString& command)
{
    static const std::pair<const char*, Kind> kinds[] = {
        {"DOZID.read", Kind::Query},
        {"DOZID.writeRead", Kind::Repeatable},
        {"DOZID.writeLogin", Kind::Repeatable},
        {"DOZID.writeGetAccounts", Kind::Repeatable},
        {"DOZID.writeShow", Kind::CountsOnce},
        {"DOZID.purchase", Kind::CountsOnce},
    };
    for (const auto& [start, kind] : kinds) {
        if (command.startsWith(start))
            return kind;
    }
    return Kind::Change;
}

void ServerGateway::send(
    OnAnswer onSuccess, OnAnswer onFault, const QString& command, const Value& args, Handler<> onEnd, CallMode mode)
{
    if (_startingRead != nullptr)
        mode = CallMode::NoIndicator;
    else
        postponeBackgroundCall();
    const int indicator = mode == CallMode::NoIndicator ? noIndicator
        : mode == CallMode::Plain                       ? _screen->lastIndicator()
                                                        : _screen->startLoading();
    _calls.push_back({std::move(onSuccess), std::move(onFault), command, args.isNothing() ? Value::record() : args,
        std::move(onEnd), mode, kindOf(command), indicator, _startingRead});
    if (_busy && _timeout->running())
        dropIfPointless();
    startNext();
}

void ServerGateway::readInBackground(const Handler<>& read)
{
    _backgroundReads.push_back(read);
    after(0s, {this, &ServerGateway::startNext}); // perhaps no call is under way whose end would start it
}

void ServerGateway::dropCalls()
{
    endLife();
    _connector->close();
    _calls.clear();
    _lateAnswer = {};
    _busy = false;
    _backgroundReads.clear();
}

void ServerGateway::startNext()
{
    if (_calls.empty())
        _screen->stopLoading(_leftIndicator);
    if (_busy)
        return;
    if (!_calls.empty())
        startSeries();
    else if (_startingRead == nullptr)
        startBackgroundReads();
}

void ServerGateway::startSeries()
{
    _busy = true;
    _attempts = 0;
    startAttempt();
}

void ServerGateway::startAttempt()
{
    if (dropIfPointless())
        return;
    const Call& call = _calls.front();
    trace("AMF_COMMAND : " + call.command);
    ++_attempts;
    _timeout = after(call.resendsItself() ? patience / attemptsInSeries : patience, {this, &ServerGateway::onTimeout});
    _callerWatch = every(watchInterval, {this, &ServerGateway::dropIfPointless});
    _connector->connect();
    _connector->load(call.args, _address, call.command, answerTo(&ServerGateway::onReply),
        answerTo(&ServerGateway::onFaultAnswer), {this, &ServerGateway::onUnreadable});
}

void ServerGateway::stopWaiting()
{
    if (_timeout) {
        _timeout->stop();
        _callerWatch->stop();
    }
    _connector->close();
}

// An answer that comes while the user is being asked waits until they have chosen.
ServerGateway::OnAnswer ServerGateway::answerTo(void (ServerGateway::*take)(const Value&))
{
    const auto onAnswer = [=, this](const Value& answer) {
        if (_timeout->running())
            (this->*take)(answer);
        else
            _lateAnswer = {this, [=, this] { (this->*take)(answer); }};
    };
    return {this, onAnswer};
}

void ServerGateway::onReply(const Value& reply)
{
    trace("AMF_STATUS  : " + reply[0].text());
    if (reply.size() == 0)
        return onFaultAnswer(reply);
    const int status = int(reply[0].integer());
    const Value payload = reply[1];
    if (status != replyOk)
        return onRefusal(status, payload);
    traceAnswer(payload);
    const Call call = takeCall();
    if (hasLeft(call.onSuccess))
        leaveIndicatorOf(call);
    else if (call.mode == CallMode::Loading || call.mode == CallMode::LoadingOnce)
        _screen->stopLoading(call.indicator);
    call.onSuccess(payload);
    startNext();
}

void ServerGateway::onRefusal(int status, const Value& payload)
{
    if (dropIfPointless())
        return;
    if (status != replySessionExpired && postponeBackgroundCall())
        return;
    const Call call = takeCall();
    if (status == replyConnectionError && call.leadsHome()) {
        const QString goingHome = "接続エラーが発生致しましたので、グラウンドに戻ります。";
        _screen->alert(
            {.message = _session.hasHome() ? goingHome : connectionFailed, .button1 = {ok, _session.goHome}});
    } else if (status == replyConnectionError) {
        _screen->alert({.title = connectionFailed, .button1 = {ok, {}}});
    } else if (status == replySessionExpired) {
        trace("セッション切れ");
        _busy = true; // other calls would end the same way
        _screen->alert({.title = "セッションが切れました。", .button1 = {ok, {this, &ServerGateway::onSessionOver}}});
    } else if (status == replyMessage) {
        trace(payload.text());
        const QString text = payload.text();
        _screen->alert({.message = text.isEmpty() ? connectionFailed : text, .button1 = okAfter(call)});
    } else if (status == replyNone) {
        trace(payload.text());
    }
    endWithoutSuccess(call);
}

void ServerGateway::onFaultAnswer(const Value& reason)
{
    traceAnswer(reason);
    if (dropIfPointless() || postponeBackgroundCall())
        return;
    const Call call = takeCall();
    _screen->alert({.title = connectionFailed, .button1 = okAfter(call)});
    call.onFault(reason);
    endWithoutSuccess(call);
}

// The connection has ended without a usable answer. Calls that are resent automatically wait for their timeout. With
// LoadingOnce the caller is notified later: it can't find out how the change has ended while the server is still
// working on it.
void ServerGateway::onUnreadable()
{
    if (_calls.front().resendsItself() || !_timeout->running())
        return;
    if (_calls.front().mode != CallMode::LoadingOnce)
        return askToGoOn();
    _timeout->setInterval(workAfterDisconnect);
}

void ServerGateway::onTimeout()
{
    if (dropIfPointless() || postponeBackgroundCall())
        return;
    if (_calls.front().resendsItself())
        stopWaiting();
    if (_calls.front().resendsItself() && _attempts < attemptsInSeries)
        startAttempt();
    else
        askToGoOn();
}

void ServerGateway::askToGoOn()
{
    const Call& call = _calls.front();
    if (call.mode == CallMode::LoadingOnce)
        return onGiveUp();
    _timeout->stop();
    _callerWatch->stop();
    const bool isHarmless = call.kind != Kind::Change;
    _screen->alert({.title = "接続がタイムアウトしました。",
        .message = isHarmless ? "再接続しますか？" : "処理が完了している場合があります。\nもう一度送信しますか？",
        .button1 = {"はい", {this, &ServerGateway::onGoOn}},
        .button2 = {"いいえ", {this, &ServerGateway::onGiveUp}},
        .byThought = !isHarmless});
}

void ServerGateway::onGoOn()
{
    if (_lateAnswer)
        return std::exchange(_lateAnswer, {})();
    stopWaiting();
    _calls.front().isResent = !_calls.front().resendsItself();
    if (_calls.front().isResent)
        readInBackground(_session.readBalance);
    startSeries();
}

void ServerGateway::onGiveUp()
{
    if (_lateAnswer)
        return std::exchange(_lateAnswer, {})();
    const Call call = takeCall();
    if (call.leadsHome())
        _session.goHome();
    endWithoutSuccess(call);
}

void ServerGateway::onSessionOver()
{
    dropCalls();
    _session.goToTitle();
}

// A resent change that fails may have been carried out the first time, so the user is led home, where everything is
// read again.
AlertButton ServerGateway::okAfter(const Call& call) const
{
    return {ok, call.isResent && call.leadsHome() ? _session.goHome : Handler<>()};
}

// Runs the background reads one after another, each only once, however often it was requested.
void ServerGateway::startBackgroundReads()
{
    while (!_busy && !_backgroundReads.empty()) {
        _startingRead = _backgroundReads.front();
        std::erase(_backgroundReads, _startingRead);
        _startingRead();
        _startingRead = {};
    }
}

// Makes room for a call that somebody waits for, by dropping a background call. The read that sent it runs again later,
// even if no other call follows.
bool ServerGateway::postponeBackgroundCall()
{
    if (_calls.empty() || !_calls.front().isInBackground())
        return false;
    _backgroundReads.push_back(takeCall().backgroundRead);
    after(pauseInBackground, {this, &ServerGateway::startNext});
    return true;
}

// Drops the first call if nobody waits for it any more, and starts the next one.
bool ServerGateway::dropIfPointless()
{
    if (!_calls.front().isPointless())
        return false;
    leaveIndicatorOf(takeCall());
    startNext();
    return true;
}

// The caller will not hide its indicator, so startNext() does, as soon as no other call waits.
void ServerGateway::endWithoutSuccess(const Call& call)
{
    leaveIndicatorOf(call);
    if (!call.resendsItself())
        readInBackground(_session.readBalance);
    call.onEnd();
    startNext();
}

void ServerGateway::leaveIndicatorOf(const Call& call)
{
    if (call.indicator != noIndicator)
        _leftIndicator = call.indicator;
}

// The call is over before its handlers run: they may send the next one.
ServerGateway::Call ServerGateway::takeCall()
{
    stopWaiting();
    Call call = std::move(_calls.front());
    _calls.pop_front();
    _busy = false;
    return call;
}
