#include "classes/movie/controller/GameEvalController.h"

#include "runtime/Library.h"

static const SymbolClass<GameEvalController> symbol("GameEvalMC");

void GameEvalController::init(const ResultInfo&, const MovieTeamsInfo&, const Handler<>&) {}
