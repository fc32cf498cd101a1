#include "classes/common/equipment/EquipmentMode.h"

#include "info/GroundInformation.h"

constexpr EquipmentMode::Commands ofUser{.readSkills = "readUserEquipSkill",
    .writeSkill = "writeChangeUserEquipSkillKai",
    .readAbilities = "readUserEquipAbility",
    .writeAbility = "writeUserEquipAbility",
    .readDrinks = "readUserEquipDrink",
    .readDrinkList = "readUserDrinkList",
    .writeDrink = "writeChangeUserEquipDrink"};

constexpr EquipmentMode::Commands ofSelected{.readSkills = "readSelectedPlayerEquipSkill",
    .writeSkill = "writeChangeSelectedPlayerEquipSkill",
    .readAbilities = "readSelectedPlayerEquipAbility",
    .writeAbility = "writeChangeSelectedPlayerEquipAbility",
    .readDrinks = "readSelectedPlayerEquipDrink",
    .readDrinkList = ofUser.readDrinkList,
    .writeDrink = "writeChangeSelectedPlayerEquipDrink"};

// Of a default player's equipment, only the drinks can be changed.
constexpr EquipmentMode::Commands ofDefaultPlayer{
    .readDrinks = "readNpcEquipDrink", .readDrinkList = "readNpcDrinkList", .writeDrink = "writeChangeNpcEquipDrink"};

EquipmentMode EquipmentMode::ground(qint64 iid)
{
    EquipmentMode mode;
    mode._isOnGround = true;
    mode._isSelected = GroundInformation::instance().isSelected;
    mode._iid = iid;
    return mode;
}

const EquipmentMode::Commands& EquipmentMode::commands() const
{
    if (isDefaultPlayers())
        return ofDefaultPlayer;
    return _isSelected ? ofSelected : ofUser;
}

Value EquipmentMode::drinkArgs(Value args) const
{
    if (_isOnGround)
        args.set("iid", _iid);
    return args;
}

void EquipmentMode::reportChange(const Value& player) const
{
    if (_isOnGround)
        GroundInformation::instance().changeStatus(player);
}
