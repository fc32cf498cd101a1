#include "social/ServerGateway.h"

#include "base/Trace.h"

namespace {

constexpr Seconds patience = 10s;       // for one attempt
constexpr Seconds watchInterval = 0.1s; // for whether the asker is still there
constexpr int attemptsInSeries = 3;     // before the user is asked

// What the server says of a reply.
enum Status {
    replyNone = 0,
    replyOk = 1,
    replyConnectionError = 18,
    replySessionExpired = 50,
    replyMessage = 68,
};

const QString ok = "OK";

} // namespace

ServerGateway::ServerGateway(
    const QString& address, const Ref<ScreenServices>& screen, Handler<> goHome, Handler<> goToTitle)
    : _address(address),
      _screen(screen),
      _goHome(std::move(goHome)),
      _goToTitle(std::move(goToTitle)),
      _connector(make<AmfConnector>(address))
{
}

void ServerGateway::send(
    OnAnswer onSuccess, OnAnswer onFault, const QString& command, const Value& args, Handler<> onEnd, bool loading)
{
    if (loading)
        _screen->startLoading();
    const bool hadAsker = bool(onSuccess);
    _calls.push_back({std::move(onSuccess), std::move(onFault), command, args.isNothing() ? Value::record() : args,
        std::move(onEnd), hadAsker, _screen->timesStarted(), false, loading});
    if (_busy && _timeout->running())
        dropIfPointless();
    startNext();
}

void ServerGateway::dropCalls()
{
    endLife();
    _connector->close();
    _calls.clear();
    _busy = false;
}

// A query that nobody waits for any more. What changes something on the server is sent all the same.
bool ServerGateway::Call::isPointless() const
{
    return command.startsWith("DOZID.read") && !onSuccess && !onFault && !onEnd;
}

void ServerGateway::startNext()
{
    if (!_busy && !_calls.empty())
        startSeries();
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
    _timeout = after(patience, {this, &ServerGateway::onTimeout});
    _askerWatch = every(watchInterval, {this, &ServerGateway::dropIfPointless});
    _connector->connect();
    _connector->load(
        call.args, _address, call.command, {this, &ServerGateway::onReply}, {this, &ServerGateway::onFaultAnswer});
}

void ServerGateway::stopWaiting()
{
    if (_timeout) {
        _timeout->stop();
        _askerWatch->stop();
    }
    _connector->close();
}

void ServerGateway::onReply(const Value& reply)
{
    trace("AMF_STATUS  : " + reply[0].text());
    if (!reply.isList() || reply.size() == 0) {
        onFaultAnswer(reply);
        return;
    }
    const int status = int(reply[0].integer());
    const Value payload = reply[1];
    if (status != replyOk) {
        onRefusal(status, payload);
        return;
    }
    stopWaiting();
    const Call call = takeCall();
    const bool askerHasLeft = call.hadAsker && !call.onSuccess;
    if (call.loading && !askerHasLeft)
        _screen->stopLoading();
    call.onSuccess(payload);
    if (askerHasLeft || call.endsIndicator)
        releaseIndicator(call);
    startNext();
}

void ServerGateway::onRefusal(int status, const Value& payload)
{
    if (dropIfPointless())
        return;
    stopWaiting();
    const Call call = takeCall();
    releaseIndicator(call);
    if (status == replyConnectionError) {
        _screen->alert({.message = "接続エラーが発生致しましたので、グラウンドに戻ります。", .button1 = {ok, _goHome}});
    } else if (status == replySessionExpired) {
        trace("セッション切れ");
        _busy = true; // other calls would end the same way
        _screen->alert({.title = "セッションが切れました。", .button1 = {ok, {this, &ServerGateway::onSessionOver}}});
    } else if (status == replyMessage) {
        trace(payload.text());
        _screen->alert({.message = payload.text(), .button1 = {ok, {}}});
    } else if (status == replyNone) {
        trace(payload.text());
    }
    call.onEnd();
    startNext();
}

void ServerGateway::onFaultAnswer(const Value& reason)
{
    if (dropIfPointless())
        return;
    stopWaiting();
    const Call call = takeCall();
    releaseIndicator(call);
    _screen->alert({.title = "接続失敗", .button1 = {ok, {}}});
    call.onFault(reason);
    call.onEnd();
    startNext();
}

void ServerGateway::onTimeout()
{
    if (dropIfPointless())
        return;
    stopWaiting();
    if (_attempts < attemptsInSeries) {
        startAttempt();
        return;
    }
    _screen->alert({"接続がタイムアウトしました。", "再接続しますか？", {"はい", {this, &ServerGateway::startSeries}},
        {"いいえ", {this, &ServerGateway::onGiveUp}}});
}

void ServerGateway::onGiveUp()
{
    const Call call = takeCall();
    releaseIndicator(call);
    call.onEnd();
    _goHome();
    startNext();
}

void ServerGateway::onSessionOver()
{
    dropCalls();
    _goToTitle();
}

// Of the first call. The next one begins in its place.
bool ServerGateway::dropIfPointless()
{
    if (!_calls.front().isPointless())
        return false;
    stopWaiting();
    releaseIndicator(takeCall());
    startNext();
    return true;
}

// Nobody else will take the indicator down for this call. It stays up for the next one, whose asker takes it down if it
// has asked for it too.
void ServerGateway::releaseIndicator(const Call& ended)
{
    if (_calls.empty())
        _screen->stopLoading();
    else if (_calls.front().indicator == ended.indicator)
        _calls.front().endsIndicator = true;
}

// The call is over before its handlers run: they may send the next one.
ServerGateway::Call ServerGateway::takeCall()
{
    Call call = std::move(_calls.front());
    _calls.pop_front();
    _busy = false;
    return call;
}
