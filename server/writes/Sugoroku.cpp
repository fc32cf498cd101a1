// The practice board: the squares that it offers, and what its result gives the player.
#include "base/Crypt.h"
#include "classes/common/practice/PracticeKinds.h"
#include "classes/practice/sugoroku/BoardLayout.h"
#include "platform/Settings.h"
#include "server/writes/Growth.h"
#include "server/writes/Presents.h"
#include "server/writes/Rankings.h"

#include <algorithm>

namespace {

constexpr qint64 squaresOfCoach = 4;
constexpr qint64 pointsOfStep = 150;
constexpr qint64 pointsOfLevel = 1000; // of a coach menu
constexpr qint64 highestLevel = 10;

Value poolEntry(const QString& kind, qint64 count)
{
    return {{"kind", kind}, {"count", count}, {"std_filename", "/sugoroku/p-" + kind + ".png"}, {"filename", ""}};
}

// The squares: events, the chosen coaches, and the type's statuses on the rest. The reply file gets them as arguments.
void openBoard(Request& request)
{
    const PracticeType type = practiceTypeOf(request.args["type"].text());
    Value pool = request.read("sugoroku/events");
    for (const char* up : {"up1", "up2"}) {
        if (!isStatusKind(request.args[up].text()))
            continue;
        Value coach = poolEntry(coachKindOf(type.id), squaresOfCoach);
        coach.set("up_kind", request.args[up]);
        pool.append(coach);
    }
    qint64 free = request.read("sugoroku/path").size() - 1;
    for (const Value& entry : pool)
        free -= entry["count"].integer();
    const QStringList kinds = kindsOf(type, request.read("readPracticeInfo"));
    for (qsizetype i = 0; i < kinds.size(); ++i)
        pool.append(poolEntry(kinds[i], free / kinds.size() + (i < free % kinds.size() ? 1 : 0)));

    request.args.set("type", type.id);
    request.args.set("pool", pool);
    request.set("world/sugoroku/is_open", true);
}

qint64 checked(const Value& number)
{
    if (!number.isNumeric() || number.integer() < 0)
        throw Refusal{"練習の結果が正しくありません。"};
    return number.integer();
}

qint64 deciphered(const Value& text)
{
    return checked(Crypt(Settings::instance().cryptKey).decrypt(text.text()).value_or(QString()));
}

// Adds to the points at `path`, and turns every `ofStep` of them into a step. Returns the steps.
qint64 gather(Request& request, const QString& path, qint64 added, qint64 ofStep)
{
    const qint64 points = request.edit(path).integer() + added;
    request.set(path, points % ofStep);
    return points / ofStep;
}

// Returns whether a trained status has reached its maximum.
bool raiseStatuses(Request& request)
{
    bool isMax = false;
    const Value levels = request.read("world/practice/menu_level");
    for (const auto& [key, level] : levels.entries()) {
        const qint64 points = deciphered(request.args["add_practices_point"][key]);
        raiseStatus(request, key, gather(request, "world/practice/practice_point/" + key, points, pointsOfStep));
        isMax = isMax || (points > 0 && isFullyGrown(request, key));
        const qint64 menuPoints = checked(request.args["add_practices_level"][key]);
        const qint64 raised = gather(request, "world/sugoroku/menu_point/" + key, menuPoints, pointsOfLevel);
        request.set("world/practice/menu_level/" + key, std::min(level.integer() + raised, highestLevel));
    }
    return isMax;
}

void enterInBook(Request& request, qint64 cardPlayer)
{
    const Value bid = request.read(QString("cast/card_players/bid=%1/bid").arg(cardPlayer));
    Value& owned = request.edit("world/card_players/owned");
    if (std::ranges::count(owned, bid) > 0)
        return;
    owned.append(bid);
    if (const QString present = QString("presents/book/owned=%1").arg(owned.size()); request.has(present))
        give(request, request.read(present));
}

void giveItems(Request& request, const Value& items)
{
    request.add("world/purse/money", deciphered(items["qn"]));
    request.add("world/purse/stadium_zeny", deciphered(items["stadium_zeny"]));
    for (const Value& gift : items["gift"]) {
        const Value ticket = request.read(QString("cast/tickets/bid=%1").arg(deciphered(gift["bid"])));
        request.add("world/purse/tickets/" + ticket["key"].text(), deciphered(gift["count"]));
    }
    for (const Value& card : items["card"])
        request.add(QString("world/sugoroku/cards/%1").arg(deciphered(card["bid"])), deciphered(card["count"]));
    for (const Value& met : items["card_player"])
        enterInBook(request, checked(met["bid"]));
}

void charge(Request& request)
{
    const Value prices = request.read("readPracticeInfo/menu_qn");
    for (const Value& key : request.args["selected_menu"])
        request.pay(prices[key.text()].integer());
    for (const Value& card : request.args["use_items"]["card"]) {
        request.spend(QString("world/sugoroku/cards/%1").arg(checked(card["bid"])), checked(card["count"]),
            "カードを所持しておりません。");
    }
}

// A result that is resent because its answer was lost counts once.
Value closeBoard(Request& request)
{
    bool isMax = false;
    if (request.read("world/sugoroku/is_open").truth()) {
        request.set("world/sugoroku/is_open", false);
        isMax = raiseStatuses(request);
        giveItems(request, request.args["add_items"]);
        charge(request);
        enterInRankings(request, deciphered(request.args["max_continuous_win"]));
    }
    Value reply = request.read("readPracticeInfo");
    reply.set("is_max", isMax);
    return reply;
}

const Command commands[] = {
    {"DOZID.readSugorokuInfo", {"type"}, openBoard},
    {"DOZID.writePracticeKai2",
        {"add_practices_level", "add_practices_point", "add_items", "use_items", "max_continuous_win", "selected_menu"},
        closeBoard},
};

} // namespace
