// The wizard's fourth step: up to three abilities, of those that suit the position.
#pragma once

#include "classes/common/register/RegisterSlotStep.h"

class RegisterAbility : public RegisterSlotStep {
public:
    RegisterAbility() : RegisterSlotStep({"RegisterAbilitySelect", "AbilityTile", &Registration::registerAbilities}) {}

private:
    std::vector<Value> entriesFor(int no) const override;
};
