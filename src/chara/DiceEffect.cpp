#include "chara/DiceEffect.h"

#include "runtime/Library.h"

namespace {

const SymbolClass<DiceEffect> symbol("DiceEffect");

} // namespace
