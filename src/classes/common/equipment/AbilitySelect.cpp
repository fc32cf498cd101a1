#include "classes/common/equipment/AbilitySelect.h"

static const SymbolClass<AbilitySelect> symbol("AbilitySelect");

constexpr Deletion deletion{.symbol = "AbilityDelete",
    .command = "writeDeleteAbility",
    .question = "本当にこのアビリティを削除しますか？",
    .commandForAll = "writeDeleteAbilityForRare",
    .questionForAll = "レア%1のアビリティをすべて削除します。"};

AbilitySelect::AbilitySelect() : EquipmentList("AbilityTile", &deletion) {}

EquipmentCall AbilitySelect::readCall() const
{
    return {"readUserAbility", {}};
}

EquipmentCall AbilitySelect::equipCall(const Value& ability) const
{
    return {slot().mode.commands().writeAbility, {{"no", slot().no}, {"nid", ability["nid"]}}};
}

std::vector<Value> AbilitySelect::takeItems(const Value& reply)
{
    return abilityEntries(reply["user_abilities"]);
}
