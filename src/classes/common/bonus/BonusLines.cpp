#include "classes/common/bonus/BonusLines.h"

#include "classes/common/library/LibraryPicture.h"
#include "runtime/Library.h"

static const SymbolClass<BonusLine> lineSymbol("BonusLine");
static const SymbolClass<BonusLines> linesSymbol("BonusLines");

void BonusLine::show(const Bonus& bonus, const QString& remark)
{
    showLibraryPicture(_iconBox, bonus.iconName());
    _statusTxt->setText(bonus.text() + remark);
}

void BonusLines::show(const Bonuses& bonuses)
{
    for (int i = 0; i < _lines.size(); ++i) {
        const bool isFilled = i < std::ssize(bonuses);
        _lines[i]->setVisible(isFilled);
        if (isFilled)
            _lines[i]->show(bonuses[i]);
    }
}
