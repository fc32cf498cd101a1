// The three drinks that a player has equipped. SlotScreen.h tells how it is opened.
#pragma once

#include "chara/ChatterCharacter.h"
#include "classes/common/equipment/SlotScreen.h"

class UseItem : public SlotScreen {
public:
    UseItem() : SlotScreen("main.closeBtn", "drinks") {}

private:
    EquipmentCall readCall() const override;
    Ref<EquipmentList> makeList() const override;
    void onBuilt() override;

    Part<ChatterCharacter> _secretary{this, "main.secretary"};
};
