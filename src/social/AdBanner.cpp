#include "social/AdBanner.h"

#include "runtime/Library.h"
#include "social/Ads.h"
#include "social/Screen.h"

#include <algorithm>

static const SymbolClass<AdBanner> symbol("AdBanner");

void AdBanner::follow(Ads& ads)
{
    const AdBanner* const place = seen();
    const QPointF corner = place ? place->toStage({}) : QPointF();
    if (ads.banner() && (!place || corner != QPointF(*ads.bx(), *ads.by())))
        ads.removeAdBanner();
    if (place && !ads.banner())
        ads.addAdBanner(corner.x(), corner.y());
}

const AdBanner* AdBanner::seen()
{
    const auto isThere = [](const AdBanner* place) { return isSeen(*place); };
    const auto last = std::find_if(_onDisplay.rbegin(), _onDisplay.rend(), isThere);
    return last == _onDisplay.rend() ? nullptr : *last;
}

void AdBanner::enterDisplay()
{
    _onDisplay.push_back(this);
    Clip::enterDisplay();
}

void AdBanner::leaveDisplay()
{
    std::erase(_onDisplay, this);
    Clip::leaveDisplay();
}

bool isSeen(const DisplayObject& object)
{
    if (!object.visible() || !object.parent())
        return object.visible();
    const Container* const parent = object.parent();
    for (int i = parent->childCount() - 1; parent->childAt(i) != &object; --i) {
        if (parent->childAt(i)->visible() && dynamic_cast<const Screen*>(parent->childAt(i)))
            return false;
    }
    return isSeen(*parent);
}
