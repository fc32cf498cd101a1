#include "classes/common/equipment/AbilityScreen.h"

#include "classes/common/equipment/AbilitySelect.h"

static const SymbolClass<AbilityScreen> symbol("AbilityScreen");

EquipmentCall AbilityScreen::readCall() const
{
    return {mode().commands().readAbilities, {}};
}

Ref<EquipmentList> AbilityScreen::makeList() const
{
    return create<AbilitySelect>();
}
