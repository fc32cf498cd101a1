// The automatic practice: an hour for money, or at once for tickets.
#include "classes/common/practice/PracticeKinds.h"
#include "server/writes/Growth.h"
#include "server/writes/Presents.h"

#include <algorithm>

namespace {

enum State { NoRun, UnderWay, Finished };

constexpr int timedCost = 100;
constexpr int timedSeconds = 3600;
constexpr int timedPractices = 50;
constexpr int gainOfPractice = 2; // shared among the kinds of its type

const QString runPath = "world/players/main/timed_run"; // stays with the player when another becomes the main one

qint64 now()
{
    return steadyTime().toSecsSinceEpoch();
}

Value kindsFor(const Request& request, const QString& type)
{
    Value kinds = Value::list();
    for (const QString& kind : kindsOf(practiceTypeOf(type), request.read("readPracticeInfo")))
        kinds.append(kind);
    return kinds;
}

Value stateOf(const Request& request, State state)
{
    Value reply = request.read("user/auto_practice");
    reply.set("state", int(state));
    return reply;
}

Value stateOfRun(const Request& request, State state, const QString& type)
{
    Value reply = stateOf(request, state);
    reply.set("type", type);
    reply.set("practice_list", kindsFor(request, type));
    return reply;
}

Value train(Request& request, const QString& type, int practices)
{
    const Value before = request.read("world/players/main/status");
    const Value kinds = kindsFor(request, type);
    for (const Value& kind : kinds)
        raiseStatus(request, kindName(kind.text()), practices * gainOfPractice / kinds.size());

    const auto isAtMaximum = [&](const Value& kind) { return isFullyGrown(request, kindName(kind.text())); };
    Value result = stateOfRun(request, Finished, type);
    result.set("before_status", before);
    result.set("after_status", result["status"]);
    result.set("is_max", std::all_of(kinds.begin(), kinds.end(), isAtMaximum));
    return result;
}

// A run that is over is credited here, and its result is returned only this once.
Value show(Request& request)
{
    if (!request.has(runPath))
        return stateOf(request, NoRun);
    const Value run = request.read(runPath);
    const qint64 rest = run["ends_at"].integer() - now();
    const bool isUnderWay = rest > 0 && rest < 2 * timedSeconds; // a longer rest: the clock was ahead at the start
    const QString type = run["type"].text();
    Value reply = isUnderWay ? stateOfRun(request, UnderWay, type) : train(request, type, timedPractices);
    reply.set("cost", timedCost);
    if (isUnderWay)
        reply.set("interval", rest);
    else
        request.remove(runPath);
    return reply;
}

QString chosenType(const Request& request)
{
    const QString type = request.args["type"].text();
    if (request.has(runPath))
        throw Refusal{"すでに自動育成中です。"};
    if (!request.read("readPracticeInfo/release")[type].truth())
        throw Refusal{"この練習はまだ選べません。"};
    return type;
}

void startTimedRun(Request& request)
{
    request.set(runPath, {{"type", chosenType(request)}, {"ends_at", now() + timedSeconds}});
    request.pay(timedCost);
}

Value runForTickets(Request& request)
{
    static const QHash<qint64, int> practicesFor{{1, 75}, {2, 200}, {3, 300}, {5, 600}};
    const QString type = chosenType(request);
    const qint64 tickets = request.args["ticket_count"].integer();
    if (!practicesFor.contains(tickets))
        throw Refusal{"チケットの枚数が正しくありません。"};
    request.useTicket("practice", tickets);

    Value items = Value::list();
    for (Value present : request.read("presents/auto_practice")) {
        present.set("amount", present["amount"].integer() * tickets);
        give(request, present);
        items.append({{"filename", present["filename"]}, {"count", present["amount"]}});
    }
    Value result = train(request, type, practicesFor[tickets]);
    result.set("items", items);
    return result;
}

const Command commands[] = {
    {"DOZID.writeShowAutoPractice", {}, show},
    {"DOZID.writeRegistAutoPractice", {"type"}, startTimedRun},
    {"DOZID.writeExecTicketPractice", {"type", "ticket_count"}, runForTickets},
};

} // namespace
