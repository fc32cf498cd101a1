#include "classes/ground/card/GroundCharacterDetailNpcEquip.h"

#include "classes/common/equipment/SlotScreen.h"

static const SymbolClass<GroundCharacterDetailNpcEquip> symbol("GroundCharacterDetailNpcEquip");

void GroundCharacterDetailNpcEquip::init(Handler<> onGiveDrink, qint64 iid, Handler<> onReturn)
{
    _giveDrinkBtn->onExecute(std::move(onGiveDrink));
    _drinkBtn->onExecute({this, [=, this] { openDrinks(iid); }});
    _returnBtn->onExecute(std::move(onReturn));
}

void GroundCharacterDetailNpcEquip::openDrinks(qint64 iid)
{
    _drinks.open<UseItem>({.place = SubScreen::Stage})
        .init(EquipmentMode::ground(iid), _drinks.ready(), _drinks.back());
}
