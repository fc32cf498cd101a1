#include "classes/ground/card/GroundCharacterReset.h"

#include "info/GroundInformation.h"

static const SymbolClass<GroundCharacterReset> symbol("GroundCharacterReset");

void GroundCharacterReset::init(Handler<> onReset, const Handler<>& onReturn)
{
    _countTxt->setText(QString("%1枚").arg(GroundInformation::instance().resetCount));
    _resetBtn->onExecute(std::move(onReset));
    _cancelBtn->onExecute(onReturn);
    _returnBtn->onExecute(onReturn);
}
