#include "chara/SandCroudEffect.h"

#include "runtime/Library.h"

namespace {

const SymbolClass<SandCroudEffect> symbol("SandCroudEffect");

} // namespace
