#include "classes/common/equipment/EquipmentMenu.h"

#include "classes/common/equipment/AbilityScreen.h"
#include "classes/common/equipment/SkillBook.h"
#include "classes/common/equipment/SkillSlots.h"
#include "classes/common/equipment/UseItem.h"

void EquipmentMenu::init(Handler<> onReturn)
{
    _skillBtn->onExecute({this, &EquipmentMenu::openInside<SkillSlots>});
    _avilityBtn->onExecute({this, &EquipmentMenu::openInside<AbilityScreen>});
    _drinkBtn->onExecute({this, &EquipmentMenu::onTapDrinkBtn});
    _skillBookBtn->onExecute({this, &EquipmentMenu::onTapSkillBookBtn});
    _returnBtn->onExecute(std::move(onReturn));
}

template <class Slots>
void EquipmentMenu::openInside()
{
    _opened.open<Slots>({.replaces = {_main}}).init(_mode, _opened.ready(), _opened.back());
}

void EquipmentMenu::onTapDrinkBtn()
{
    _opened.open<UseItem>({.place = SubScreen::Stage}).init(_mode, _opened.ready(), _opened.back());
}

void EquipmentMenu::onTapSkillBookBtn()
{
    _opened.open<SkillBook>({.place = SubScreen::Stage}).init(_opened.ready(), _opened.back());
}
