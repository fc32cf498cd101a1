// The equipment in the match preparation: that of the user's player or, under a battle pattern, the selected
// character's.
#pragma once

#include "classes/common/equipment/EquipmentMenu.h"

class GroundDetailEquip : public EquipmentMenu {
public:
    GroundDetailEquip() : EquipmentMenu(EquipmentMode::ground(), "main.returnBtn") {}

    void init(Handler<> onReturn);

private:
    bool mayEquip(Kind kind) const override;
    void changeStatus(const Value& change);
};
