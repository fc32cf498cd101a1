#include "runtime/Symbol.h"

#include <algorithm>

namespace {

double between(double from, double to, double progress)
{
    return from + (to - from) * progress;
}

} // namespace

bool SymbolPart::standsOn(int frame) const
{
    return frames.empty() || std::any_of(frames.begin(), frames.end(), [frame](const FrameRange& range) {
        return frame >= range.first && frame <= range.last;
    });
}

Placement SymbolPart::placementOn(int frame) const
{
    const auto next
        = std::find_if(keys.begin(), keys.end(), [frame](const KeyFrame& key) { return key.frame > frame; });
    if (next == keys.begin())
        return keys.front().placement;
    const KeyFrame& key = *std::prev(next);
    if (next == keys.end() || !key.ease)
        return key.placement;
    const double progress = eased(*key.ease, double(frame - key.frame) / (next->frame - key.frame));
    const Placement& from = key.placement;
    const Placement& to = next->placement;
    return {between(from.x, to.x, progress), between(from.y, to.y, progress), between(from.scaleX, to.scaleX, progress),
        between(from.scaleY, to.scaleY, progress), between(from.rotation, to.rotation, progress),
        between(from.opacity, to.opacity, progress)};
}

bool Symbol::isOneDrawing() const
{
    return parts.size() == 1 && parts.front().art && parts.front().name.isEmpty() && parts.front().isStill()
        && parts.front().keys.front().placement == Placement() && window.isEmpty();
}
