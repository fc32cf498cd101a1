// The all-star match: its top page, and the users' cheers for a side.
#include "base/MatchProgress.h"
#include "server/Request.h"

#include <QDateTime>

namespace {

Value readTop(Request& request)
{
    Value top = request.read("allstar/top");
    for (const QString key : {"stamem_fix_date", "first_date", "second_date"})
        top.set(key + "_utf", QDateTime::fromString(top[key].text(), timeForm).toSecsSinceEpoch());
    return top;
}

void cheer(Request& request)
{
    if (progressOf(request.read("allstar/schedule")) > MatchProgress::Announced)
        throw Refusal{"応援の受付は終了しました。"};
    if (!request.has("allstar/sides/tid={args/tid}"))
        throw Refusal{"チームが見つかりません。"};
    if (request.read("world/allstar/cheered").truth())
        throw Refusal{"応援できるのは1回だけです。"};
    request.set("world/allstar/cheered", true);
    request.add(QString("world/allstar/cheers/tid%1").arg(request.args["tid"].integer()), 1);
}

const Command commands[] = {
    {"DOZID.readAllstarTopInfo", {}, readTop},
    {"DOZID.writeAllstarCheer", {"tid"}, cheer},
};

} // namespace
