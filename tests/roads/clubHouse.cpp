// A visit to a club that has neither a captain nor a partner.
#include "classes/common/host/ClubVisit.h"
#include "tests/harness/Steps.h"

static const Opener freeClubVisit("FreeClubVisit", [](Game&) { visitClub(12288); });
