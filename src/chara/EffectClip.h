// An effect that plays once and takes itself off the display.
#pragma once

#include "runtime/Clip.h"

class EffectClip : public Clip {
public:
    EffectClip() { atFrame(lastFrame, {this, &EffectClip::onLastFrame}); }

private:
    static constexpr int lastFrame = 7;

    void onLastFrame()
    {
        stop();
        removeFromParent();
    }
};
