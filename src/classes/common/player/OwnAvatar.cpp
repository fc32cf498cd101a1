#include "classes/common/player/OwnAvatar.h"

#include "info/OwnPlayer.h"
#include "runtime/Library.h"

static const SymbolClass<OwnAvatar> symbol("OwnAvatar");

void OwnAvatar::enterDisplay()
{
    addChild(_avatar);
    if (const Value& look = OwnPlayer::instance().look; !look.isNothing())
        _avatar->init({}, look);
    Clip::enterDisplay();
}
