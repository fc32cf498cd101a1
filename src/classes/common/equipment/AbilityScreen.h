// The three abilities that a player has equipped, and what they add up to. SlotScreen.h tells how it is opened.
#pragma once

#include "classes/common/equipment/SlotScreen.h"

class AbilityScreen : public SlotScreen {
public:
    AbilityScreen() : SlotScreen("main.returnBtn", "abilities") {}

private:
    EquipmentCall readCall() const override;
    Ref<EquipmentList> makeList() const override;
    void onBuilt() override { reportSlots(); }
};
