#include "classes/common/equipment/SkillSlots.h"

#include "classes/common/equipment/SkillSelect.h"

static const SymbolClass<SkillSlots> symbol("SkillSlots");

EquipmentCall SkillSlots::readCall() const
{
    return {mode().commands().readSkills, {}};
}

Ref<EquipmentList> SkillSlots::makeList() const
{
    return create<SkillSelect>();
}
