#include "classes/common/equipment/EquipmentMenu.h"

#include "classes/common/equipment/AbilityScreen.h"
#include "classes/common/equipment/SkillBook.h"
#include "classes/common/equipment/SkillSlots.h"
#include "classes/common/equipment/UseItem.h"

void EquipmentMenu::init(Handler<> onReturn)
{
    _skillBtn->onExecute({this, &EquipmentMenu::onTapSkillBtn});
    _avilityBtn->onExecute({this, &EquipmentMenu::onTapAvilityBtn});
    _drinkBtn->onExecute({this, &EquipmentMenu::onTapDrinkBtn});
    _skillBookBtn->onExecute({this, &EquipmentMenu::onTapSkillBookBtn});
    _returnBtn->onExecute(std::move(onReturn));
}

template <class Slots>
void EquipmentMenu::openSlots(Kind kind, SubScreen::Options options)
{
    if (mayEquip(kind))
        _opened.open<Slots>(std::move(options)).init(_mode, _opened.ready(), _opened.back());
}

void EquipmentMenu::onTapSkillBtn()
{
    openSlots<SkillSlots>(Kind::Skills, {.replaces = {_main}});
}

void EquipmentMenu::onTapAvilityBtn()
{
    openSlots<AbilityScreen>(Kind::Abilities, {.replaces = {_main}});
}

void EquipmentMenu::onTapDrinkBtn()
{
    openSlots<UseItem>(Kind::Drinks, {.place = SubScreen::Stage});
}

void EquipmentMenu::onTapSkillBookBtn()
{
    _opened.open<SkillBook>({.place = SubScreen::Stage}).init(_opened.ready(), _opened.back());
}
