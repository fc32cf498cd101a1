// The puff of sand under a piece that takes a step.
#pragma once

#include "chara/EffectClip.h"

class SandCroudEffect : public EffectClip {};
