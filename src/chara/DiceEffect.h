// The flash around a dice that is thrown.
#pragma once

#include "chara/EffectClip.h"

class DiceEffect : public EffectClip {
public:
    const Part<> main{this, "main"};
};
