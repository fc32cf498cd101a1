#include "classes/common/equipment/EquipmentMenu.h"

#include "classes/common/equipment/SkillBook.h"
#include "classes/common/equipment/SlotScreen.h"

void EquipmentMenu::init(Handler<> onReturn)
{
    _skillBtn->onExecute({this, [this] { openSlots<SkillSlots>(Kind::Skills, {.replaces = {_main}}); }});
    _avilityBtn->onExecute({this, [this] { openSlots<AbilityScreen>(Kind::Abilities, {.replaces = {_main}}); }});
    _drinkBtn->onExecute({this, [this] { openSlots<UseItem>(Kind::Drinks, {.place = SubScreen::Stage}); }});
    _skillBookBtn->onExecute({this, &EquipmentMenu::onTapSkillBookBtn});
    _returnBtn->onExecute(std::move(onReturn));
}

template <class Slots>
void EquipmentMenu::openSlots(Kind kind, SubScreen::Options options)
{
    if (mayEquip(kind))
        _opened.open<Slots>(std::move(options)).init(_mode, _opened.ready(), _opened.back());
}

void EquipmentMenu::onTapSkillBookBtn()
{
    _opened.open<SkillBook>({.place = SubScreen::Stage}).init(_opened.ready(), _opened.back());
}
