// The drinks that can go into one slot. See EquipmentList.h.
#pragma once

#include "classes/common/equipment/EquipmentList.h"

class UseItemSelect : public EquipmentList {
public:
    UseItemSelect();

private:
    EquipmentCall readCall() const override;
    EquipmentCall equipCall(const Value& drink) const override;
    std::vector<Value> takeItems(const Value& reply) override;

    Part<> _sourceMc{this, "main.emptyMark.sourceMc"}; // where drinks come from
};
