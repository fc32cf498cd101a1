#include "classes/common/bonus/BonusSheet.h"

#include "runtime/Library.h"

static const SymbolClass<BonusSheet> symbol("BonusSheet");

void BonusSheet::show(const Value& members, qint64 ownIid)
{
    enum LineFrame { Unraised = 1, Raised = 2 };
    BonusTotals totalStatus;
    BonusTotals myStatus;
    for (const Value& member : members) {
        for (const Value& card : member["skills"]) {
            const Bonuses bonuses = cardBonuses(card);
            totalStatus.add(bonuses);
            if (member["iid"].integer() == ownIid)
                myStatus.add(bonuses);
        }
    }
    for (int i = 0; i < std::min(_lines.size(), BonusTotals::count); ++i) {
        const qint64 share = myStatus.at(i).value.integer();
        _lines[i]->show(totalStatus.at(i), share > 0 ? QString("（%1）").arg(share) : QString());
        _lines[i]->gotoAndStop(totalStatus.at(i).value.integer() == 0 ? Unraised : Raised);
    }
}
