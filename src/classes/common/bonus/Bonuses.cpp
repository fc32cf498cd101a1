#include "classes/common/bonus/Bonuses.h"

#include <algorithm>

namespace {

constexpr size_t shownElements = 3;

struct Total {
    const char* key;
    bool isGk = false;
};

constexpr std::array<Total, BonusTotals::count> totals{{{"speed"}, {"power"}, {"stamina"}, {"shoot_saving"}, {"pass"},
    {"dribble_intuition"}, {"technique"}, {"trap_rushout"}, {"trap_rushout", true}, {"strategy", true},
    {"passcut_leadership", true}, {"tackle_pk"}, {"passcut_leadership"}, {"heading_sense"}, {"strategy"},
    {"technique", true}, {"shoot_saving", true}, {"dribble_intuition", true}, {"heading_sense", true},
    {"tackle_pk", true}, {"judgment"}, {"mental"}, {"cooperation"}}};

// The index of the total that a bonus adds to; none if its key is not a status.
std::optional<size_t> placeOf(const QString& key, bool isGk)
{
    const auto found = std::ranges::find_if(
        totals, [&](const Total& total) { return total.isGk == isGk && key == QLatin1String(total.key); });
    if (found != totals.end())
        return found - totals.begin();
    return isGk ? placeOf(key, false) : std::nullopt;
}

bool isStatus(const QString& key)
{
    return placeOf(key, false).has_value();
}

bool isForGk(const Value& item)
{
    return item["is_gk"].integer() == 1;
}

} // namespace

Bonus elementBonus(const Value& element)
{
    return {element["type"].text(), isForGk(element), element["val"]};
}

Bonuses cardBonuses(const Value& card)
{
    Bonuses bonuses;
    for (const auto& [key, value] : card["status"].entries()) {
        if (isStatus(key))
            bonuses.push_back({key, isForGk(card), value});
    }
    return bonuses;
}

Bonuses abilityBonuses(const Value& ability)
{
    Bonuses bonuses;
    for (const Value& element : ability["elements"])
        bonuses.push_back(elementBonus(element));
    bonuses.resize(std::min(bonuses.size(), shownElements));
    std::erase_if(bonuses, [](const Bonus& bonus) { return !isStatus(bonus.key); });
    return bonuses;
}

Bonuses positive(Bonuses bonuses)
{
    std::erase_if(bonuses, [](const Bonus& bonus) { return bonus.value.integer() <= 0; });
    return bonuses;
}

void BonusTotals::add(const Bonuses& bonuses)
{
    for (const Bonus& bonus : bonuses) {
        if (const std::optional<size_t> place = placeOf(bonus.key, bonus.isGk))
            _sums[*place] = _sums[*place].value_or(0) + int(bonus.value.integer()); // 32 bits, so that sums fit
    }
}

Bonus BonusTotals::at(int place) const
{
    return {totals.at(place).key, totals.at(place).isGk, _sums.at(place).value_or(0)};
}

Bonuses BonusTotals::bonuses() const
{
    Bonuses added;
    for (int place = 0; place < count; ++place) {
        if (_sums[place])
            added.push_back(at(place));
    }
    return added;
}

Value BonusTotals::raise(Value status) const
{
    for (const Bonus& total : bonuses())
        status.set(total.key, int(status[total.key].integer()) + total.value.integer());
    return status;
}
