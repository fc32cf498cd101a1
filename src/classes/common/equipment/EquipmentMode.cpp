#include "classes/common/equipment/EquipmentMode.h"

#include "info/GroundInformation.h"
#include "social/SocialInfo.h"

namespace {

constexpr EquipmentMode::Commands ofUser{.readSkills = "DOZID.readUserEquipSkill",
    .writeSkill = "DOZID.writeChangeUserEquipSkillKai",
    .readAbilities = "DOZID.readUserEquipAbility",
    .writeAbility = "DOZID.writeUserEquipAbility",
    .readDrinks = "DOZID.readUserEquipDrink",
    .readDrinkList = "DOZID.readUserDrinkList",
    .writeDrink = "DOZID.writeChangeUserEquipDrink"};

constexpr EquipmentMode::Commands ofSelected{.readSkills = "DOZID.readSelectedPlayerEquipSkill",
    .writeSkill = "DOZID.writeChangeSelectedPlayerEquipSkill",
    .readAbilities = "DOZID.readSelectedPlayerEquipAbility",
    .writeAbility = "DOZID.writeChangeSelectedPlayerEquipAbility",
    .readDrinks = "DOZID.readSelectedPlayerEquipDrink",
    .readDrinkList = ofUser.readDrinkList,
    .writeDrink = "DOZID.writeChangeSelectedPlayerEquipDrink"};

// Only a default player's drinks can be changed.
constexpr EquipmentMode::Commands ofDefaultPlayer{.readDrinks = "DOZID.readNpcEquipDrink",
    .readDrinkList = "DOZID.readNpcDrinkList",
    .writeDrink = "DOZID.writeChangeNpcEquipDrink"};

} // namespace

EquipmentMode EquipmentMode::cup()
{
    EquipmentMode mode;
    mode._scene = Cup;
    return mode;
}

EquipmentMode EquipmentMode::ground(qint64 iid)
{
    EquipmentMode mode;
    mode._scene = Ground;
    mode._isSelected = GroundInformation::instance().isSelected;
    mode._iid = iid;
    return mode;
}

const EquipmentMode::Commands& EquipmentMode::commands() const
{
    if (_iid != 0)
        return ofDefaultPlayer;
    return _isSelected ? ofSelected : ofUser;
}

Value EquipmentMode::drinkArgs(Value args) const
{
    args.set("session_id", SocialInfo::instance().seid);
    if (_scene == Ground)
        args.set("iid", _iid);
    return args;
}

void EquipmentMode::reportChange(const Value& reply) const
{
    if (_scene == Ground)
        GroundInformation::instance().changeStatus(reply);
}

void EquipmentMode::reportSlots(const QString& kind, const Value& items) const
{
    if (_scene == Ground)
        GroundInformation::instance().changeSlots(kind, items);
}
