// The drinks that can go into one slot. See EquipmentList.h.
#include "classes/common/equipment/EquipmentList.h"

namespace {

enum SourceFrame { Shop = 1, HandOver = 2 };

class UseItemSelect : public EquipmentList {
public:
    UseItemSelect() : EquipmentList("DrinkTile") {}

private:
    EquipmentCall readCall() const override { return {slot().mode.commands().readDrinkList, slot().mode.drinkArgs()}; }

    EquipmentCall equipCall(const Value& drink) const override
    {
        return {slot().mode.commands().writeDrink, slot().mode.drinkArgs({{"no", slot().no}, {"bid", drink["bid"]}})};
    }

    std::vector<Value> takeItems(const Value& reply) override
    {
        _sourceMc->gotoAndStop(slot().mode.isDefaultPlayers() ? HandOver : Shop);
        std::vector<Value> drinks{Value{{"bid", 0}, {"name", "はずす"}, {"count", "-"},
            {"explanation", "アイテムをはずします。"}, {"filename", DrinkFace::noDrinkPicture}}};
        std::ranges::copy(reply["goods"], std::back_inserter(drinks));
        return drinks;
    }

    Part<> _sourceMc{this, "main.emptyMark.sourceMc"}; // says where drinks come from
};

const SymbolClass<UseItemSelect> symbol("UseItemSelect");

} // namespace
