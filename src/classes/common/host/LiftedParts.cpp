#include "classes/common/host/LiftedParts.h"

#include "social/ScreenServices.h"
#include "social/SocialInfo.h"

void LiftedParts::lift(DisplayObject* part)
{
    SocialInfo& info = SocialInfo::instance();
    if (Container* const parent = part->parent(); parent != info.stage()) {
        const QPointF position(part->x(), part->y());
        _origins.push_back({part, parent, parent ? parent->childIndex(part) : 0, position});
        const QPointF onStage = parent ? parent->toStage(position) : position;
        part->setPosition(onStage.x(), onStage.y());
    }
    info.screen().addOnStage(part);
}

void LiftedParts::close()
{
    const std::vector<Origin> origins = std::exchange(_origins, {});
    for (auto origin = origins.rbegin(); origin != origins.rend(); ++origin) {
        origin->part->setPosition(origin->position.x(), origin->position.y());
        if (origin->parent)
            origin->parent->addChildAt(origin->part, origin->index);
        else
            ScreenServices::vanish(origin->part);
    }
}
