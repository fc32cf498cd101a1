// A visit to another club, as the lists of other scenes begin it.
#include "classes/common/host/ClubVisit.h"
#include "tests/harness/Steps.h"

static const Opener clubVisit("ClubVisit", [](Game&) { visitClub(2048); });
