#include "classes/ground/stamem/GroundDetailEquip.h"

#include "classes/common/equipment/AbilityScreen.h"
#include "classes/common/equipment/SkillBook.h"
#include "classes/common/equipment/SkillSlots.h"
#include "classes/common/equipment/UseItem.h"
#include "classes/ground/stamem/GroundPattern.h"
#include "info/GroundInformation.h"

static const SymbolClass<GroundDetailEquip> symbol("GroundDetailEquip");

void GroundDetailEquip::init(Handler<> onReturn)
{
    GroundInformation::instance().changeStatus = {this, &GroundDetailEquip::changeStatus};
    _skillBtn->onExecute({this, &GroundDetailEquip::onTapSkillBtn});
    _abilityBtn->onExecute({this, &GroundDetailEquip::onTapAbilityBtn});
    _drinkBtn->onExecute({this, &GroundDetailEquip::onTapDrinkBtn});
    _skillBookBtn->onExecute({this, &GroundDetailEquip::onTapSkillBookBtn});
    _returnBtn->onExecute(std::move(onReturn));
}

template <class Slots>
void GroundDetailEquip::openSlots(SubScreen::Options options)
{
    _opened.open<Slots>(std::move(options)).init(EquipmentMode::ground(), _opened.ready(), _opened.back());
}

void GroundDetailEquip::onTapSkillBtn()
{
    if (requirePlayerToPrepare(true))
        openSlots<SkillSlots>({.replaces = {_main}});
}

void GroundDetailEquip::onTapAbilityBtn()
{
    if (requirePlayerToPrepare())
        openSlots<AbilityScreen>({.replaces = {_main}});
}

void GroundDetailEquip::onTapDrinkBtn()
{
    if (requirePlayerToPrepare())
        openSlots<UseItem>({.place = SubScreen::Stage});
}

void GroundDetailEquip::onTapSkillBookBtn()
{
    _opened.open<SkillBook>({.place = SubScreen::Stage}).init(_opened.ready(), _opened.back());
}

// The home shows the user's own player, whatever the pattern.
void GroundDetailEquip::changeStatus(const Value& player)
{
    const GroundInformation& ground = GroundInformation::instance();
    if (!ground.isSelected)
        ground.changeTeamStatus(player);
}
