// The equipment menu of the user's player, in the kit room.
#pragma once

#include "classes/common/equipment/EquipmentMenu.h"

class TrainingSkillDrink : public EquipmentMenu {
public:
    TrainingSkillDrink() : EquipmentMenu(EquipmentMode::user(), "closeBtn") {}
};
