// An effect that plays once and then removes itself: game:class="EffectClip".
#include "runtime/Library.h"

namespace {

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

const SymbolClass<EffectClip> symbol("EffectClip");

} // namespace
