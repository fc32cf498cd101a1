#include "classes/common/equipment/SlotBoards.h"

#include "runtime/Library.h"

static const SymbolClass<SkillTop> skillSymbol("SkillTop");
static const SymbolClass<AbilityTop> abilitySymbol("AbilityTop");
static const SymbolClass<DrinkTop> drinkSymbol("DrinkTop");

void SlotBoard::onTapSlot(const Handler<int>& onTap)
{
    for (int i = 0; i < _buttons.size(); ++i)
        _buttons[i]->onExecute({this, [=] { onTap(i + 1); }});
}

void SlotBoard::show(const Value& items)
{
    const bool beginsAtOne = items[0].isNothing() && !items[_buttons.size()].isNothing();
    for (int no = 1; no <= _buttons.size(); ++no)
        showItem(no, items[beginsAtOne ? no : no - 1]);
    showTotals();
}

void SlotBoard::replace(int no, const Value& item)
{
    showItem(no, item);
    showTotals();
}

Bonuses SlotBoard::totals(Bonuses (*bonusesOf)(const Value&)) const
{
    BonusTotals totals;
    for (const Value& item : _items)
        totals.add(bonusesOf(item));
    return totals.bonuses();
}

void SlotBoard::showItem(int no, const Value& item)
{
    _items.at(no - 1) = item;
    _buttons[no - 1]->part<SlotFace>("main").show(item);
}
