#include "classes/city/CityBalance.h"

#include "classes/common/library/Amount.h"
#include "runtime/Library.h"

static const SymbolClass<CityBalance> symbol("CityBalance");

void CityBalance::show(qint64 amount, const QString& unit)
{
    showAmount(_moneyTxt, amount, unit, Qt::white);
}
