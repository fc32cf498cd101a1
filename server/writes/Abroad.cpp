// Study abroad: raises all statuses of the main player for tickets.
#include "base/Position.h"
#include "server/writes/Growth.h"

namespace {

const QString playerPath = "world/players/main";
constexpr qint64 leastGain = 10;

// The statuses of each area. Their mean is the area's index.
QMap<QString, QStringList> areasOf(const Value& player)
{
    QMap<QString, QStringList> areas{
        {"basic", {"speed", "power", "stamina"}},
        {"offense", {"shoot_saving", "pass", "dribble_intuition", "technique", "trap_rushout"}},
        {"defense", {"tackle_pk", "passcut_leadership", "heading_sense", "strategy"}},
        {"mental", {"judgment", "mental", "cooperation"}},
    };
    if (player["position"].integer() == goalkeeperPosition) {
        areas["offense"] = {"pass", "trap_rushout", "passcut_leadership", "strategy"};
        areas["defense"] = {"technique", "shoot_saving", "heading_sense", "dribble_intuition", "tackle_pk"};
    }
    return areas;
}

Value goAbroad(Request& request)
{
    const QString destination = "readAbroadList/goods/gid={args/gid}";
    if (!request.has(destination))
        throw Refusal{"この留学先は選べません。"};
    const Value goods = request.read(destination);
    request.useTicket("abroad", goods["price"].integer());

    const Value before = request.read(playerPath);
    const QMap<QString, QStringList> areas = areasOf(before);
    bool isMax = true;
    for (const auto& [area, keys] : areas.asKeyValueRange()) {
        const qint64 gain = request.args["values"][area].integer();
        if (gain < leastGain || gain > goods["status"][area].integer())
            throw Refusal{"留学の結果が正しくありません。"};
        for (const QString& key : keys) {
            raiseStatus(request, key, gain);
            isMax = isMax && isFullyGrown(request, key);
        }
    }
    const Value after = request.read(playerPath);
    return {
        {"player", after}, {"before_status", before["status"]}, {"after_status", after["status"]}, {"is_max", isMax}};
}

const Command goAbroadCommand("DOZID.writeAbroad", {"gid", "values"}, goAbroad);

} // namespace
