#include "social/ServerGateway.h"

#include "base/Trace.h"

namespace {

constexpr Seconds patience = 30s;       // before the user is asked
constexpr int nobody = -1;              // of those who have raised the loading indicator
constexpr int attemptsInSeries = 3;     // meanwhile, of what may be sent again
constexpr Seconds watchInterval = 0.1s; // for whether the asker is still there
constexpr Seconds pauseInDoubt = 10s;   // before what has failed behind the user's back is tried again
constexpr Seconds afterBreak = 10s;     // of the line: so long may the server go on working

// What the server says of a reply.
enum Status {
    replyNone = 0,
    replyOk = 1,
    replyConnectionError = 18,
    replySessionExpired = 50,
    replyMessage = 68,
};

const QString ok = "OK";
const QString connectionFailed = "接続失敗";

bool hasLeft(const ServerGateway::OnAnswer& asker)
{
    return asker != nullptr && !asker;
}

// Of a purchase, which the server credits once.
bool isReceipt(const QString& command)
{
    return command.startsWith("DOZID.purchase");
}

} // namespace

ServerGateway::ServerGateway(const QString& address, const Ref<ScreenServices>& screen, Session session)
    : _address(address),
      _screen(screen),
      _session(std::move(session)),
      _connector(make<AmfConnector>(address))
{
}

void ServerGateway::send(OnAnswer onSuccess, OnAnswer onFault, const QString& command, const Value& args,
    Handler<> onEnd, bool loading, bool once)
{
    const bool isQuiet = _doubt != nullptr;
    if (!isQuiet)
        dropQuietCall();
    const bool needsNone = isQuiet || isReceipt(command); // whoever waits for a receipt has one of his own
    const int indicator = needsNone ? nobody : loading ? _screen->startLoading() : _screen->lastAsker();
    _calls.push_back({std::move(onSuccess), std::move(onFault), command, args.isNothing() ? Value::record() : args,
        std::move(onEnd), loading, once, indicator, _doubt});
    if (_busy && _timeout->running())
        dropIfPointless();
    startNext();
}

void ServerGateway::dropCalls()
{
    endLife();
    _connector->close();
    _calls.clear();
    _lateAnswer = {};
    _busy = false;
    _doubts.clear();
}

// A query that nobody waits for any more. What changes something on the server is sent all the same.
bool ServerGateway::Call::isPointless() const
{
    return command.startsWith("DOZID.read") && !onSuccess && !onFault && !onEnd;
}

// Carried out twice, it does no harm.
bool ServerGateway::Call::isRepeatable() const
{
    return command.startsWith("DOZID.read") || command.startsWith("DOZID.writeRead") || command == "DOZID.writeLogin"
        || command == "DOZID.writeGetAccounts";
}

void ServerGateway::startNext()
{
    if (_calls.empty())
        _screen->stopLoading(_leftIndicator);
    if (_busy)
        return;
    if (!_calls.empty())
        startSeries();
    else if (_doubt == nullptr)
        endDoubts();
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
    _timeout = after(call.isRepeatable() ? patience / attemptsInSeries : patience, {this, &ServerGateway::onTimeout});
    _askerWatch = every(watchInterval, {this, &ServerGateway::dropIfPointless});
    _connector->connect();
    _connector->load(call.args, _address, call.command, answerTo(&ServerGateway::onReply),
        answerTo(&ServerGateway::onFaultAnswer), {this, &ServerGateway::onUnreadable});
}

void ServerGateway::stopWaiting()
{
    if (_timeout) {
        _timeout->stop();
        _askerWatch->stop();
    }
    _connector->close();
}

// One that comes while the user is being asked waits for his word.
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
    const Call call = takeCall();
    if (hasLeft(call.onSuccess))
        leaveIndicatorOf(call);
    else if (call.loading)
        _screen->stopLoading(call.indicator);
    call.onSuccess(payload);
    startNext();
}

void ServerGateway::onRefusal(int status, const Value& payload)
{
    if (dropIfPointless())
        return;
    if (status != replySessionExpired && dropQuietCall())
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
    if (dropIfPointless() || dropQuietCall())
        return;
    const Call call = takeCall();
    _screen->alert({.title = connectionFailed, .button1 = okAfter(call)});
    call.onFault(reason);
    endWithoutSuccess(call);
}

// The line has ended. What may be sent again is, when its time is over. What has become of a change can't be found out
// while the server is still at it.
void ServerGateway::onUnreadable()
{
    if (_calls.front().isRepeatable() || !_timeout->running())
        return;
    if (!_calls.front().once)
        return askToGoOn();
    _timeout->setInterval(afterBreak);
}

void ServerGateway::onTimeout()
{
    if (dropIfPointless() || dropQuietCall())
        return;
    if (_calls.front().isRepeatable())
        stopWaiting();
    if (_calls.front().isRepeatable() && _attempts < attemptsInSeries)
        startAttempt();
    else
        askToGoOn();
}

void ServerGateway::askToGoOn()
{
    if (_calls.front().once)
        return onGiveUp();
    _timeout->stop();
    _askerWatch->stop();
    const Call& call = _calls.front();
    const bool isHarmless // nothing is paid or made twice
        = call.isRepeatable() || call.command.startsWith("DOZID.writeShow") || isReceipt(call.command);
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
    _calls.front().isAgain = !_calls.front().isRepeatable();
    if (_calls.front().isAgain)
        _doubts.push_back(_session.onDoubt);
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

// Where it has failed once more, it may have been carried out the first time: home reads all anew.
AlertButton ServerGateway::okAfter(const Call& call) const
{
    return {ok, call.isAgain && call.leadsHome() ? _session.goHome : Handler<>()};
}

// One after the other, each only once however often it has come up.
void ServerGateway::endDoubts()
{
    while (!_busy && !_doubts.empty()) {
        _doubt = _doubts.front();
        std::erase(_doubts, _doubt);
        _doubt();
        _doubt = {};
    }
}

// Whoever sends a call now does not wait for one that nobody has asked for. It is made up for: the screen that needs it
// may send no other.
bool ServerGateway::dropQuietCall()
{
    if (_calls.empty() || !_calls.front().isQuiet())
        return false;
    _doubts.push_back(takeCall().doubt);
    after(pauseInDoubt, {this, &ServerGateway::startNext});
    return true;
}

// Of the first call. The next one begins in its place.
bool ServerGateway::dropIfPointless()
{
    if (!_calls.front().isPointless())
        return false;
    leaveIndicatorOf(takeCall());
    startNext();
    return true;
}

// The user has been told. Nobody else will take the indicator down for this call, but it stays up while another waits.
void ServerGateway::endWithoutSuccess(const Call& call)
{
    leaveIndicatorOf(call);
    if (!call.isRepeatable())
        _doubts.push_back(_session.onDoubt);
    call.onEnd();
    startNext();
}

void ServerGateway::leaveIndicatorOf(const Call& call)
{
    if (call.indicator != nobody)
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
