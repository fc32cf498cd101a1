// The wizard's fourth step: up to three abilities, of those that suit the position.
#include "base/Position.h"
#include "classes/common/register/RegisterSlotStep.h"

namespace {

class RegisterAbility : public RegisterSlotStep {
public:
    RegisterAbility() : RegisterSlotStep({"RegisterAbilitySelect", "AbilityTile", &Registration::registerAbilities}) {}

private:
    std::vector<Value> entriesFor(int) const override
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
};

const SymbolClass<RegisterAbility> symbol("RegisterAbility");

} // namespace
