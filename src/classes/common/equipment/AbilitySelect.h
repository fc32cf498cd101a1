// The abilities that can go into one slot. See EquipmentList.h.
#pragma once

#include "classes/common/equipment/EquipmentList.h"

class AbilitySelect : public EquipmentList {
public:
    AbilitySelect();

private:
    EquipmentCall readCall() const override;
    EquipmentCall equipCall(const Value& ability) const override;
    std::vector<Value> takeItems(const Value& reply) override;
};
