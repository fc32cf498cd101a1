// An effect that plays once and takes itself off the display: game:class="EffectClip".
#pragma once

#include "runtime/Clip.h"

class EffectClip : public Clip {
public:
    EffectClip() { atFrame(frameCount(), {this, &EffectClip::onLastFrame}); }

private:
    void onLastFrame()
    {
        stop();
        removeFromParent();
    }
};
