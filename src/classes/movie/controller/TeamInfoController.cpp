#include "classes/movie/controller/TeamInfoController.h"

#include "runtime/Library.h"

static const SymbolClass<TeamInfoController> symbol("TeamsInfoPanel");

void TeamInfoController::init(const MovieTeamsInfo&, bool, const Handler<>&) {}
