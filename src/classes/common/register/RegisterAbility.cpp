#include "classes/common/register/RegisterAbility.h"

#include "base/Position.h"

static const SymbolClass<RegisterAbility> symbol("RegisterAbility");

std::vector<Value> RegisterAbility::entriesFor(int) const
{
    enum { ForField, ForKeeper, ForBoth };
    const bool isKeeper = registration().defaultData["position"].integer() == goalkeeperPosition;
    Value offered = Value::list();
    for (const Value& ability : registration().abilityData) {
        const qint64 use = ability["is_gk"].integer();
        if (slotOf(ability) == 0 && (use == ForBoth || use == (isKeeper ? ForKeeper : ForField)))
            offered.append(ability);
    }
    return abilityEntries(offered);
}
