#include "classes/common/equipment/KitHero.h"

#include "info/GroundInformation.h"
#include "info/OwnPlayer.h"
#include "runtime/Library.h"

static const SymbolClass<KitHero> symbol("KitHero");

void KitHero::enterDisplay()
{
    const Value look = GroundInformation::instance().isSelected ? Value() : OwnPlayer::instance().look;
    _kit->setVisible(look.isNothing());
    _charaBox->addChild(_avatar);
    if (!look.isNothing())
        _avatar->init({}, look);
    Clip::enterDisplay();
}
