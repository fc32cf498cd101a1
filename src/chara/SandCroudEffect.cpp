#include "chara/SandCroudEffect.h"

#include "runtime/Library.h"

static const SymbolClass<SandCroudEffect> symbol("SandCroudEffect");
