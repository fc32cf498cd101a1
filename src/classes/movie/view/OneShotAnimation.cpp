#include "classes/movie/view/OneShotAnimation.h"

namespace {

void leaveAtLastFrame(Clip* clip, const Handler<>& onEnd)
{
    if (clip->currentFrame() < clip->frameCount())
        return;
    clip->stop();
    clip->off(Event::Frame);
    clip->removeFromParent();
    onEnd();
}

} // namespace

void playOnce(Clip* clip, Container* parent, const Handler<>& onEnd)
{
    clip->on(Event::Frame, {clip, [=] { leaveAtLastFrame(clip, onEnd); }});
    parent->addChild(clip);
    clip->play();
}
