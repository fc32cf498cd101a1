#include "social/ServerGateway.h"

#include "base/Trace.h"

namespace {

constexpr Seconds patience = 10s;   // for one attempt
constexpr int attemptsInSeries = 3; // before the user is asked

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
    OnAnswer onSuccess, OnAnswer onFault, const QString& command, const Value& args, Handler<> onEnd)
{
    if (_busy && _timeout->running() && _calls.front().isPointless()) {
        stopWaiting();
        takeCall();
    }
    _calls.push_back({std::move(onSuccess), std::move(onFault), command, args, std::move(onEnd)});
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
    if (_busy)
        return;
    std::erase_if(_calls, [](const Call& call) { return call.isPointless(); });
    if (!_calls.empty())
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
    const Call& call = _calls.front();
    trace("AMF_COMMAND : " + call.command);
    ++_attempts;
    _timeout = after(patience, {this, &ServerGateway::onTimeout});
    _connector->connect();
    _connector->load(
        call.args, _address, call.command, {this, &ServerGateway::onReply}, {this, &ServerGateway::onFaultAnswer});
}

void ServerGateway::stopWaiting()
{
    _timeout->stop();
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
    call.onSuccess(payload);
    startNext();
}

void ServerGateway::onRefusal(int status, const Value& payload)
{
    stopWaiting();
    _screen->stopLoading();
    const Call call = takeCall();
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
    stopWaiting();
    _screen->stopLoading();
    _screen->alert({.title = "接続失敗", .button1 = {ok, {}}});
    const Call call = takeCall();
    call.onFault(reason);
    call.onEnd();
    startNext();
}

void ServerGateway::onTimeout()
{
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
    _screen->stopLoading();
    const Call call = takeCall();
    call.onEnd();
    _goHome();
    startNext();
}

void ServerGateway::onSessionOver()
{
    dropCalls();
    _goToTitle();
}

// The call is over before its handlers run: they may send the next one.
ServerGateway::Call ServerGateway::takeCall()
{
    Call call = std::move(_calls.front());
    _calls.pop_front();
    _busy = false;
    return call;
}
