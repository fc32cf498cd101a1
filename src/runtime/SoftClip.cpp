// A glow, or something that flies by: it is stretched when it grows, and not drawn again twice as fine in the middle of
// its movement. game:class="SoftClip".
#include "runtime/Canvas.h"
#include "runtime/Library.h"

namespace {

class SoftClip : public Clip {
    void paint(const Canvas& canvas) const override { Clip::paint(canvas.soft()); }
};

const SymbolClass<SoftClip> symbol("SoftClip");

} // namespace
