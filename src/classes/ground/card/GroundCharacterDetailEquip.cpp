#include "classes/ground/card/GroundCharacterDetailEquip.h"

#include "classes/common/equipment/AbilityScreen.h"
#include "classes/common/equipment/SkillBook.h"
#include "classes/common/equipment/SkillSlots.h"
#include "classes/common/equipment/UseItem.h"

static const SymbolClass<GroundCharacterDetailEquip> symbol("GroundCharacterDetailEquip");

void GroundCharacterDetailEquip::init(std::vector<DisplayObject*> head, Handler<> onReturn)
{
    _covered = std::move(head);
    _covered.push_back(this);
    _skillBtn->onExecute({this, &GroundCharacterDetailEquip::openSlots<SkillSlots>});
    _avilityBtn->onExecute({this, &GroundCharacterDetailEquip::openSlots<AbilityScreen>});
    _drinkBtn->onExecute({this, &GroundCharacterDetailEquip::onTapDrinkBtn});
    _skillBookBtn->onExecute({this, &GroundCharacterDetailEquip::onTapSkillBookBtn});
    _returnBtn->onExecute(std::move(onReturn));
}

template <class Slots>
void GroundCharacterDetailEquip::openSlots()
{
    _opened.open<Slots>({.place = SubScreen::Stage, .replaces = _covered})
        .init(EquipmentMode::ground(), _opened.ready(), _opened.back());
}

void GroundCharacterDetailEquip::onTapDrinkBtn()
{
    _opened.open<UseItem>({.place = SubScreen::Stage}).init(EquipmentMode::ground(), _opened.ready(), _opened.back());
}

void GroundCharacterDetailEquip::onTapSkillBookBtn()
{
    _opened.open<SkillBook>({.place = SubScreen::Stage}).init(_opened.ready(), _opened.back());
}
