// The wizard's third step: up to three skill cards, whatever position they are for.
#include "classes/common/register/RegisterSlotStep.h"

namespace {

class RegisterSkill : public RegisterSlotStep {
public:
    RegisterSkill() : RegisterSlotStep({"RegisterSkillSelect", "SkillTile", &Registration::registerSkills}) {}

private:
    // Leaves out cards that another slot holds, however many copies there are.
    std::vector<Value> entriesFor(int no) const override
    {
        std::vector<Value> cards = cardEntries(registration().skillData);
        std::erase_if(cards, [=, this](const Value& card) { return slotOf(card) != 0 && slotOf(card) != no; });
        return cards;
    }
};

const SymbolClass<RegisterSkill> symbol("RegisterSkill");

} // namespace
