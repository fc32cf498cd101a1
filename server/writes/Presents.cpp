// The bonus for the first visit of a day, and the present for a share.
#include "server/writes/Presents.h"

#include <QDate>

namespace {

constexpr int daysOfCalendar = 30;

// Gives the bonuses once a day. The home's reply file gets them as an argument.
void stampToday(Request& request)
{
    request.args.set("bonuses", Value::list());
    if (isTaken(request.read("world/login/last_day")))
        return;
    const QString today = steadyTime().date().toString(Qt::ISODate);
    const qint64 day = request.read("world/login/count").integer() % daysOfCalendar + 1;
    request.set("world/login", {{"count", day}, {"last_day", today}});

    Value bonuses = Value::list({request.read("presents/daily")});
    for (const Value& special : request.read("presents/calendar")) {
        if (special["continuous"].integer() == day)
            bonuses.append(special);
    }
    for (const Value& bonus : bonuses)
        give(request, bonus);
    request.args.set("bonuses", bonuses);
}

void getShareItem(Request& request)
{
    if (!request.read("world/share/is_enabled").truth())
        throw Refusal{"プレゼントは受け取り済みです。"};
    request.set("world/share/is_enabled", false);
    give(request, request.read("presents/share"));
}

const Command commands[] = {
    {"DOZID.readGroundInfo", {}, stampToday},
    {"DOZID.writeGetShareItem", {"kind"}, getShareItem},
};

} // namespace

bool isTaken(const Value& lastDay)
{
    const QDate day = QDate::fromString(lastDay.text(), Qt::ISODate);
    const QDate today = steadyTime().date();
    return day == today || day == today.addDays(1);
}

void give(Request& request, const Value& present)
{
    request.add("world/purse/" + present["purse"].text(), present["amount"].integer());
}
