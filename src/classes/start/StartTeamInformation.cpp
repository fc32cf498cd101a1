#include "classes/start/StartTeamInformation.h"

static const SymbolClass<StartTeamInformation> symbol("StartTeamInformation");

void StartTeamInformation::init(const Value& record, Handler<> onReturn)
{
    _sheet->show(TeamProfile::ofEntry(record));
    _returnBtn->onExecute(std::move(onReturn));
}
