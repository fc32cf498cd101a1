#include "classes/common/register/RegisterSkill.h"

static const SymbolClass<RegisterSkill> symbol("RegisterSkill");

// A card that another slot holds is not offered, however many copies there are.
std::vector<Value> RegisterSkill::entriesFor(int no) const
{
    std::vector<Value> cards = cardEntries(registration().skillData);
    std::erase_if(cards, [=, this](const Value& card) { return slotOf(card) != 0 && slotOf(card) != no; });
    return cards;
}
