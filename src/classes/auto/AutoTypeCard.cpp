#include "classes/auto/AutoTypeCard.h"

#include "classes/common/library/Amount.h"
#include "runtime/Library.h"

static const SymbolClass<AutoTypeCard> symbol("AutoTypeCard");

void AutoTypeCard::show(const Value& run, bool withCost)
{
    _main->show(practiceTypeOf(run["type"].text()), kindsIn(run["practice_list"]));
    _cost->setVisible(withCost);
    showAmount(_costTxt, run["cost"].integer(), "QN$", Qt::black);
}
