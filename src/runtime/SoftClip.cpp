// For a glow or an object that flies by. When it grows, its picture is stretched, and not redrawn at twice the
// resolution in the middle of the movement. game:class="SoftClip".
#include "runtime/Canvas.h"
#include "runtime/Library.h"

namespace {

class SoftClip : public Clip {
    void paint(const Canvas& canvas) const override { Clip::paint(canvas.soft()); }
};

const SymbolClass<SoftClip> symbol("SoftClip");

} // namespace
