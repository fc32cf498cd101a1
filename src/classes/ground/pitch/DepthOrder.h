// Orders figures on the pitch by depth: those further down on the stage hide those further up.
#pragma once

#include "runtime/Container.h"

#include <algorithm>

// `figures` are all children of the holder; `depth` returns the y at which a figure stands.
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
