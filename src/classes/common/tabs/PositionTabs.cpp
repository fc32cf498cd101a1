#include "classes/common/tabs/PositionTabs.h"

#include "classes/common/library/LibraryPicture.h"
#include "runtime/Library.h"

static const SymbolClass<PositionTabs> symbol("PositionTabs");

PositionTabs::PositionTabs()
{
    for (int i = 0; i < _tabs.size(); ++i)
        showPosition(&_tabs[i]->part("box"), i);
}

void PositionTabs::setPositions(const std::vector<int>& positions)
{
    const int count = std::min(int(positions.size()), _tabs.size());
    showFirst(count);
    for (int i = 0; i < count; ++i)
        showPosition(&_tabs[i]->part("box"), positions[size_t(i)]);
}
