#include "chara/EffectClip.h"

#include "runtime/Library.h"

static const SymbolClass<EffectClip> symbol("EffectClip");
