#include "server/writes/Prizes.h"

#include "server/writes/Belongings.h"
#include "server/writes/Fashion.h"

#include <QHash>

void givePrize(Request& request, const Value& prize)
{
    static const QHash<QString, QString> counters{
        {"ticket", "world/purse/tickets/"}, {"material", "world/materials/"}, {"gift", "world/gifts/pieces/"}};

    const QString kind = prize["kind"].text();
    const Value& item = prize["item"];
    const qint64 amount = prize.contains("amount") ? prize["amount"].integer() : 1;
    if (kind == "card")
        giveCard(request, item.integer());
    else if (kind == "ability")
        giveAbility(request, item.integer());
    else if (kind == "drink")
        giveDrink(request, item.integer(), amount);
    else if (isFashion(kind))
        giveFashion(request, kind, item.integer());
    else
        request.add(counters[kind] + item.text(), amount);
}
