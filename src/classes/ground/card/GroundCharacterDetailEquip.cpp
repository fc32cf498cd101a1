#include "classes/ground/card/GroundCharacterDetailEquip.h"

static const SymbolClass<GroundCharacterDetailEquip> symbol("GroundCharacterDetailEquip");
