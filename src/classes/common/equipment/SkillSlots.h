// The three skill cards that a player has equipped, and what they add up to. SlotScreen.h tells how it is opened.
#pragma once

#include "classes/common/equipment/SlotScreen.h"

class SkillSlots : public SlotScreen {
public:
    SkillSlots() : SlotScreen("main.returnBtn", "skills") {}

private:
    void read() override;
    void openList(int no) override;
};
