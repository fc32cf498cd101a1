// The three skill cards that a player has equipped, and what they add up to. SlotScreen.h tells how it is opened.
#pragma once

#include "classes/common/equipment/SlotScreen.h"

class SkillSlots : public SlotScreen {
public:
    SkillSlots() : SlotScreen("main.returnBtn", "skills") {}

private:
    EquipmentCall readCall() const override;
    Ref<EquipmentList> makeList() const override;
    void onBuilt() override { reportSlots(); }
};
