#include "classes/ground/trophy/GroundClubHouseTeamRecord.h"

#include "runtime/Library.h"

static const SymbolClass<GroundClubHouseTeamRecord> symbol("GroundClubHouseTeamRecord");

void GroundClubHouseTeamRecord::init(qint64, Handler<> onReady)
{
    onReady();
}
