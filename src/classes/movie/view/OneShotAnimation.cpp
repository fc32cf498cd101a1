#include "classes/movie/view/OneShotAnimation.h"

void playOnce(Clip* clip, Container* parent, const Handler<>& onEnd)
{
    const auto leave = [=] {
        clip->removeFromParent();
        onEnd();
    };
    clip->atFrame(clip->frameCount(), {clip, leave});
    parent->addChild(clip);
}
