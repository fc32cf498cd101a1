#include "classes/training/equipment/TrainingSkillDrink.h"

#include "classes/common/equipment/AbilityScreen.h"
#include "classes/common/equipment/SkillBook.h"
#include "classes/common/equipment/SkillSlots.h"
#include "classes/common/equipment/UseItem.h"

static const SymbolClass<TrainingSkillDrink> symbol("TrainingSkillDrink");

void TrainingSkillDrink::init(const Handler<>& onReturn)
{
    _skillBtn->on(Event::Tap, {this, &TrainingSkillDrink::openInside<SkillSlots>});
    _avilityBtn->on(Event::Tap, {this, &TrainingSkillDrink::openInside<AbilityScreen>});
    _drinkBtn->on(Event::Tap, {this, &TrainingSkillDrink::onTapDrinkBtn});
    _skillBookBtn->on(Event::Tap, {this, &TrainingSkillDrink::onTapSkillBookBtn});
    _closeBtn->on(Event::Tap, {this, [onReturn] { onReturn(); }});
}

template <class Slots>
void TrainingSkillDrink::openInside()
{
    _opened.open<Slots>({.replaces = {_main}}).init(EquipmentMode::training(), _opened.ready(), _opened.back());
}

void TrainingSkillDrink::onTapDrinkBtn()
{
    _opened.open<UseItem>({.place = SubScreen::Stage}).init(EquipmentMode::training(), _opened.ready(), _opened.back());
}

void TrainingSkillDrink::onTapSkillBookBtn()
{
    _opened.open<SkillBook>({.place = SubScreen::Stage}).init(_opened.ready(), _opened.back());
}
