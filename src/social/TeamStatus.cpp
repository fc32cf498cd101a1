#include "social/TeamStatus.h"

namespace {

Value scaled(Value status, double factor)
{
    // The loop may change existing entries. If other values share them, the first change copies them, and the loop goes
    // on over the old ones.
    for (const auto& [key, value] : status.entries())
        status.set(key, Value(double(value.integer()) * factor).integer());
    return status;
}

int lineOf(int position) // attack, midfield, defence, goal
{
    return position <= 2 ? 0 : position <= 6 ? 1 : position <= 9 ? 2 : 3;
}

Value judgePositionMatch(Value status, int position, const Value& slot)
{
    const int wanted = int(slot.integer());
    if (slot.isNothing() || lineOf(position) != lineOf(wanted))
        return scaled(std::move(status), 0.5);
    return position == wanted ? status : scaled(std::move(status), 0.75);
}

} // namespace

StatusSummary getTotalTeamStatus(const Value& stamem, const Value& head, const Value& defaultPositions, int homePower)
{
    const int count = stamem.size();
    if (count == 0)
        return {};
    std::vector<StatusSummary> members;
    members.reserve(size_t(count));
    for (const Value& member : stamem) {
        const int position = int(member["position"].integer());
        const Value& slot = defaultPositions[int(member["num"].integer())];
        Value status = addCooperation(addItemStatus(member), member["fit"].number());
        members.push_back(onConvertStatus(position, judgePositionMatch(std::move(status), position, slot)));
    }

    // One of the members is the goalkeeper. Each of the coach's two bonuses is rounded down separately.
    const double rate = head["rate"].number();
    const auto coach = [&](const char* skill, int players) {
        return int(Value(head[skill].number() * players * rate / count).integer());
    };
    const auto total = [&](int StatusSummary::*index, const char* fieldSkill, const char* goalkeeperSkill) {
        qint64 sum = 0;
        for (const StatusSummary& member : members)
            sum += member.*index;
        return int(sum / count + coach(fieldSkill, count - 1) + coach(goalkeeperSkill, 1) + homePower / 4);
    };
    return {total(&StatusSummary::literacy, "basic", "basic"), total(&StatusSummary::of, "offense_fp", "offense_gk"),
        total(&StatusSummary::df, "defense_fp", "defense_gk"), total(&StatusSummary::mental, "mental", "mental")};
}

Value addCooperation(Value status, double cooperation)
{
    // The order of the operations matters: rounding errors decide whether a product is cut to the next lower number.
    return scaled(std::move(status), (20 * cooperation / 100 + 80) / 100);
}
