#include "social/StatusPanel.h"

#include "runtime/Library.h"

static const SymbolClass<StatusPanel> symbol("StatusPanel");

void StatusPanel::show(const StatusSummary& summary)
{
    for (const Row& row : _rows) {
        row.valueTxt->setText(convertStatusValue(summary.*row.index));
        row.rankTxt->setText(convertStatusGinga(summary.*row.index));
    }
}

void StatusPanel::showNumbers(const StatusSummary& summary)
{
    for (const Row& row : _rows) {
        row.valueTxt->setText(summary.*row.index);
        row.rankTxt->setText({});
    }
}
