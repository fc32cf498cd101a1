#include "classes/movie/controller/GameResultController.h"

#include "runtime/Library.h"

static const SymbolClass<GameResultController> symbol("GameResultMC");

void GameResultController::init(const ResultInfo&, const MovieTeamsInfo&, bool, const Handler<>&) {}
