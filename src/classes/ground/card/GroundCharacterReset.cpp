#include "classes/ground/card/GroundCharacterReset.h"

#include "info/GroundInformation.h"

static const SymbolClass<GroundCharacterReset> symbol("GroundCharacterReset");

namespace {

enum TicketsFrame { NotCounted = 1, Counted };

} // namespace

void GroundCharacterReset::init(Handler<> onReset, const Handler<>& onReturn)
{
    const std::optional<qint64>& tickets = GroundInformation::instance().resetCount;
    _ticketsMc->gotoAndStop(tickets ? Counted : NotCounted);
    _countTxt->setText(QString("%1枚").arg(tickets.value_or(0)));
    _resetBtn->onExecute(std::move(onReset));
    _cancelBtn->onExecute(onReturn);
    _returnBtn->onExecute(onReturn);
}
