// The abilities that can go into one slot. See EquipmentList.h.
#include "classes/common/equipment/EquipmentList.h"

namespace {

constexpr Deletion deletion{.symbol = "AbilityDelete",
    .command = "writeDeleteAbility",
    .question = "本当にこのアビリティを削除しますか？",
    .commandForAll = "writeDeleteAbilityForRare",
    .questionForAll = "レア%1のアビリティをすべて削除します。"};

class AbilitySelect : public EquipmentList {
public:
    AbilitySelect() : EquipmentList("AbilityTile", &deletion) {}

private:
    EquipmentCall readCall() const override { return {"readUserAbility", {}}; }

    EquipmentCall equipCall(const Value& ability) const override
    {
        return {slot().mode.commands().writeAbility, {{"no", slot().no}, {"nid", ability["nid"]}}};
    }

    std::vector<Value> takeItems(const Value& reply) override { return abilityEntries(reply["user_abilities"]); }
};

const SymbolClass<AbilitySelect> symbol("AbilitySelect");

} // namespace
