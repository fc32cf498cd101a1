// The wizard's third step: up to three skill cards, whatever position they are for.
#pragma once

#include "classes/common/register/RegisterSlotStep.h"

class RegisterSkill : public RegisterSlotStep {
public:
    RegisterSkill() : RegisterSlotStep({"RegisterSkillSelect", "SkillTile", &Registration::registerSkills}) {}

private:
    std::vector<Value> entriesFor(int no) const override;
};
