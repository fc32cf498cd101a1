#include "button/ButtonMotion2.h"

#include "runtime/Library.h"

namespace {

const SymbolClass<ButtonMotion2> symbol("ButtonMotion2");

} // namespace
