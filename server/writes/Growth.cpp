// The growth maxima, and the missions that raise them. A quest is cleared when the user has gained `goal` points in its
// `measure` since the last reset.
#include "server/writes/Growth.h"

#include "base/Position.h"

#include <algorithm>

namespace {

const QString statusPath = "world/players/main/status/";

qint64 positionOf(const Request& request)
{
    return request.read("world/players/main/position").integer();
}

// Field players and goalkeepers each have maxima of their own.
QString maximumKeyOf(const Request& request, const QString& key)
{
    static const QHash<QString, std::pair<QString, QString>> keys{
        {"shoot_saving", {"shoot", "saving"}},
        {"pass", {"fp_pass", "gk_pass"}},
        {"dribble_intuition", {"dribble", "intuition"}},
        {"technique", {"fp_technique", "gk_technique"}},
        {"trap_rushout", {"trap", "rushout"}},
        {"tackle_pk", {"tackle", "pk"}},
        {"passcut_leadership", {"passcut", "leadership"}},
        {"heading_sense", {"heading", "sense"}},
        {"strategy", {"fp_strategy", "gk_strategy"}},
    };
    const auto [field, keeper] = keys.value(key, {key, key});
    return positionOf(request) == goalkeeperPosition ? keeper : field;
}

Value questsOf(const Request& request)
{
    const Value gained = request.read("world/growth/gained");
    const Value groups = request.read("missions/quests");
    Value quests = Value::record();
    for (const auto& [group, list] : groups.entries()) {
        quests.set(group, Value::list());
        for (Value quest : list) {
            quest.set("achievement", int(gained[quest["measure"].text()].integer() >= quest["goal"].integer()));
            quests.edit(group).append(quest);
        }
    }
    if (!quests["common"][0]["achievement"].truth())
        quests.set("special", request.read("missions/closed"));
    return quests;
}

void addRewards(Value& maxima, const Value& quest, qint64 position)
{
    for (const Value& block : quest["up_statuses"]) {
        if (block["position"].integer() >= 0 && block["position"].integer() != position)
            continue;
        for (const auto& [key, gain] : block["status"].entries())
            maxima.set(key, maxima[key].integer() + gain.integer());
    }
}

Value maximaOf(const Request& request, const Value& quests)
{
    const qint64 position = positionOf(request);
    Value maxima = request.read("missions/maxima");
    for (const Value::Entry& group : quests.entries()) {
        for (const Value& quest : group.value) {
            if (quest["achievement"].truth())
                addRewards(maxima, quest, position);
        }
    }
    return maxima;
}

qint64 roomToGrow(const Request& request, const QString& key)
{
    const qint64 maximum = maximaOf(request, questsOf(request))[maximumKeyOf(request, key)].integer();
    return std::max<qint64>(0, maximum - request.read(statusPath + key).integer());
}

Value readMissions(Request& request)
{
    const Value quests = questsOf(request);
    return {{"max_status", maximaOf(request, quests)}, {"quests", quests}};
}

const Command commands[] = {
    {"DOZID.readUserQuestKai2", {}, readMissions},
    {"DOZID.writeResetUserMaxStatus", {}, [](Request& r) { r.set("world/growth/gained", Value::record()); }},
};

} // namespace

void raiseStatus(Request& request, const QString& key, qint64 gain)
{
    if (gain <= 0)
        return;
    gain = std::min(gain, roomToGrow(request, key));
    request.add(statusPath + key, gain);
    request.add("world/growth/gained/" + maximumKeyOf(request, key), gain);
    request.add("world/growth/gained/total", gain);
}

bool isFullyGrown(const Request& request, const QString& key)
{
    return roomToGrow(request, key) == 0;
}
