// Opens the town's screens to which no button leads yet, as the screen around them will.
#include "classes/common/inherit/CityInherit.h"
#include "tests/harness/Steps.h"

namespace {

void openInherit(Game& game)
{
    const Ref<CityInherit> page = create<CityInherit>();
    page->init({game.root.get(), [&] { game.runtime.stage->addChild(page); }});
}

const Opener inherit("CityInherit", openInherit);

} // namespace
