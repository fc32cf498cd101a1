#include "classes/common/equipment/KitHero.h"

#include "info/GroundInformation.h"
#include "info/OwnPlayer.h"
#include "runtime/Library.h"

static const SymbolClass<KitHero> symbol("KitHero");

void KitHero::enterDisplay()
{
    const GroundInformation& ground = GroundInformation::instance();
    const bool isOwn = !ground.isSelected || ground.selectedIid == OwnPlayer::instance().iid;
    _own->setVisible(isOwn);
    _kit->setVisible(!isOwn);
    Clip::enterDisplay();
}
