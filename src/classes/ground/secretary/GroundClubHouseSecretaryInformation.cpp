#include "classes/ground/secretary/GroundClubHouseSecretaryInformation.h"

#include "classes/common/host/ClubVisit.h"

static const SymbolClass<GroundClubHouseSecretaryInformation> symbol("GroundClubHouseSecretaryInformation");

void GroundClubHouseSecretaryInformation::init(const Value& record, Handler<> onReturn)
{
    _sheet->show(TeamProfile::ofEntry(record));
    const qint64 tid = record["team"]["tid"].integer();
    _gotoTeamBtn->onExecute({this, [=] { visitClub(tid); }});
    _returnBtn->onExecute(std::move(onReturn));
}
