// Figures on the pitch hide those that stand further back, which is higher up on the stage.
#pragma once

#include "runtime/Container.h"

#include <algorithm>

// `figures` are all that the holder has; `depth` gives the y at which one of them stands.
template <class Figures, class Depth>
void orderByDepth(Container& holder, Figures figures, Depth depth)
{
    std::ranges::stable_sort(figures, {}, depth);
    for (int place = 0; const auto& figure : figures) {
        if (holder.childAt(place) != figure.get())
            holder.addChildAt(figure.get(), place);
        ++place;
    }
}
