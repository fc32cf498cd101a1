#include "classes/common/equipment/UseItemSelect.h"

static const SymbolClass<UseItemSelect> symbol("UseItemSelect");

namespace {

enum SourceFrame { Shop = 1, HandOver = 2 };

} // namespace

UseItemSelect::UseItemSelect() : EquipmentList("DrinkTile") {}

EquipmentCall UseItemSelect::readCall() const
{
    return {slot().mode.commands().readDrinkList, slot().mode.drinkArgs()};
}

EquipmentCall UseItemSelect::equipCall(const Value& drink) const
{
    return {slot().mode.commands().writeDrink, slot().mode.drinkArgs({{"no", slot().no}, {"bid", drink["bid"]}})};
}

std::vector<Value> UseItemSelect::takeItems(const Value& reply)
{
    _sourceMc->gotoAndStop(slot().mode.isDefaultPlayers() ? HandOver : Shop);
    std::vector<Value> drinks{Value{{"bid", 0}, {"name", "はずす"}, {"count", "-"},
        {"explanation", "アイテムをはずします。"}, {"filename", DrinkFace::noDrinkPicture}}};
    std::ranges::copy(reply["goods"], std::back_inserter(drinks));
    return drinks;
}
