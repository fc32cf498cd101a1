#include "tests/harness/Line.h"

#include "amf/Remoting.h"
#include "runtime/Clock.h"
#include "tests/harness/EventLoop.h"
#include "tests/harness/LateHalf.h"

#include <QCoreApplication>
#include <QScopeGuard>

#include <algorithm>

namespace {

auto countTime(std::clock_t& sum)
{
    return qScopeGuard([&sum, start = std::clock()] { sum += std::clock() - start; });
}

// Waits until the pictures are decoded, and adds the time to `sum`. In the real game no frame waits for these threads.
void awaitPictures(std::clock_t& sum)
{
    const auto start = std::chrono::steady_clock::now();
    const std::clock_t processor = std::clock();
    awaitThreads();
    const Seconds byClock = std::chrono::steady_clock::now() - start;
    sum += std::min(std::clock_t(byClock.count() * CLOCKS_PER_SEC), std::clock() - processor);
    QCoreApplication::sendPostedEvents(); // delivers the pictures
}

// Makes every list `times` as long, but not the lists inside it: ten items would become thousands.
Value withListsTimes(const Value& value, int times)
{
    std::vector<Value::Entry> entries = value.entries();
    for (Value::Entry& entry : entries)
        entry.value = withListsTimes(entry.value, times);
    if (!value.isList())
        return value.isRecord() ? Value::record(std::move(entries)) : value;
    std::vector<Value> items;
    for (int i = 0; i < times; ++i)
        items.insert(items.end(), value.begin(), value.end());
    return Value::list(std::move(items), std::move(entries));
}

// Replaces values by others of the wrong type. Lists and records keep their shape, so that the game reaches them.
Value withWrongKinds(const Value& value)
{
    if (!value.isList() && !value.isRecord())
        return value.type() == Value::Type::Text ? Value(-1) : Value("ちがう");
    std::vector<Value::Entry> entries = value.entries();
    for (Value::Entry& entry : entries)
        entry.value = withWrongKinds(entry.value);
    std::vector<Value> items;
    for (const Value& item : value)
        items.push_back(withWrongKinds(item));
    return value.isList() ? Value::list(std::move(items), std::move(entries)) : Value::record(std::move(entries));
}

} // namespace

QStringList Line::failures()
{
    return {"refused", "fault", "silence", "18", "50", "empty", "short", "long", "wrong"};
}

Ref<HttpRequest> Line::get(const QUrl& address, Done done)
{
    const auto counting = countTime(serverTime);
    _asked = true;
    const auto onAnswer = [=, this](const HttpAnswer& answer) {
        const bool mayBeMissing = address.path().endsWith("_2.zip"); // a second half, at half time
        if (!answer.ok() && !mayBeMissing)
            lacks.append("the server has no file " + address.path());
        const bool beginsLate = firstMinute > 0 && answer.ok() && address.path().endsWith(".zip");
        done(beginsLate ? HttpAnswer{answer.status, lateHalf(answer.body, firstMinute)} : answer);
    };
    return _direct->get(address, {this, onAnswer});
}

Ref<HttpRequest> Line::post(const QUrl& address, const QByteArray& contentType, const QByteArray& body, Done done)
{
    const auto counting = countTime(serverTime);
    _asked = true;
    const QString command = decodeRemoting(body).value().at(0).target;
    commands.append(command);
    const auto onAnswer = [=, this](const HttpAnswer& answer) { done(changed(command, answer)); };
    return _direct->post(address, contentType, body, {this, onAnswer});
}

void Line::runFrame()
{
    if (!_asked || _waited++ < slowness)
        return;
    _waited = 0;
    _asked = false;
    _direct->deliver();
    awaitPictures(serverTime);
}

void Line::fail(const QString& command, const QString& way)
{
    static const QHash<QString, Change> spoilers{
        {"empty", [](Value& payload) { payload = {}; }},
        {"short", [](Value& payload) { payload = withListsTimes(payload, 0); }},
        {"long", [](Value& payload) { payload = withListsTimes(payload, 10); }},
        {"wrong", [](Value& payload) { payload = withWrongKinds(payload); }},
        {"lost", {}},
    };
    bool isStatus = false;
    const int status = way.toInt(&isStatus);
    if (isStatus) {
        _server.answerStatus(command, status);
    } else if (spoilers.contains(way)) {
        _spoilers.push_back({command, spoilers[way]});
    } else if (way == "refused") {
        _server.refuse(command, "ただいまご利用いただけません。");
    } else if (way == "silence") {
        _server.silence(command);
    } else if (way == "rubbish") {
        _server.rubbish(command);
    } else if (way == "fault") {
        _server.fault(command);
        _faulting.insert(command);
    } else {
        throw std::runtime_error("a call can't fail by " + way.toStdString());
    }
}

void Line::recover()
{
    _server.recover();
    _spoilers.clear();
    _faulting.clear();
}

void Line::reset()
{
    recover();
    _changes.clear();
    lengthensTexts = false;
    slowness = 0;
    firstMinute = 0;
    commands.clear();
    lacks.clear();
}

HttpAnswer Line::changed(const QString& command, HttpAnswer answer)
{
    const auto counting = countTime(serverTime);
    Changes due = _changes;
    if (sparesWarmUp)
        due.emplace_back("DOZID.writeLogin", [](Value& payload) { payload.remove("players"); });
    due.insert(due.end(), _spoilers.begin(), _spoilers.end());
    std::erase_if(due, [&](const auto& one) { return one.first != command && one.first != LocalServer::everyCommand; });
    if (std::ranges::any_of(due, [](const auto& one) { return one.second == nullptr; }))
        return {.error = "lost"};
    if (due.empty() && !answer.body.contains("/onStatus"))
        return answer;
    auto messages = decodeRemoting(answer.body);
    if (!messages)
        return answer;
    RemotingMessage& message = messages->at(0);
    if (message.target.endsWith("/onStatus")) {
        if (!_faulting.contains(command) && !_faulting.contains(LocalServer::everyCommand))
            lacks.append(message.body["description"].text());
        return answer;
    }
    for (const auto& [changedCommand, change] : due)
        change(message.body.edit(1));
    answer.body = encodeRemoting(*messages);
    return answer;
}
