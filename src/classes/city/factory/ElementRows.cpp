#include "classes/city/factory/ElementRows.h"

#include "classes/common/bonus/BonusLines.h"
#include "runtime/Library.h"

static const SymbolClass<ElementRows> symbol("ElementRows");

void ElementRows::show(const Value& ability)
{
    for (int i = 0; i < rows.size(); ++i) {
        const Value& element = ability["elements"][i];
        rows[i]->setVisible(element.isRecord());
        _masks[i]->setVisible(!element.isRecord());
        rows[i]->part<BonusLine>("box").show(elementBonus(element));
        rows[i]->part<TextField>("maxTxt").setText("最大値:" + element["max_val"].text());
    }
}
