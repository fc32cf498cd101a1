#include "chara/DiceEffect.h"

#include "runtime/Library.h"

static const SymbolClass<DiceEffect> symbol("DiceEffect");
