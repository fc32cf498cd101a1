#include "button/ButtonMotion2.h"

#include "runtime/Library.h"

static const SymbolClass<ButtonMotion2> symbol("ButtonMotion2");
