#include "classes/movie/view/PKScoreBoard.h"

#include "runtime/Library.h"

#include <algorithm>

static const SymbolClass<PKScoreBoard> symbol("PKScoreBoard");

void PKScoreBoard::showKicks(const ShootOutInfo& shootOut)
{
    const Sides<std::vector<Kick>>& kicks = shootOut.kicks;
    const Sides<QString> sides{"blue", "red"};
    const size_t places = size_t(_slots.size());
    const size_t first = std::max({places, kicks[0].size(), kicks[1].size()}) - places;
    for (size_t team = 0; team < sides.size(); ++team) {
        for (size_t index = first; const Ref<Clip>& slot : _slots) {
            const Kick kick = index < kicks[team].size() ? kicks[team][index] : Kick::Unmarked;
            slot->part(sides[team] + "_maru").setVisible(kick == Kick::Scored);
            slot->part(sides[team] + "_batsu").setVisible(kick == Kick::Missed);
            ++index;
        }
        _totals[team]->setText(shootOut.score()[team]);
    }
}
