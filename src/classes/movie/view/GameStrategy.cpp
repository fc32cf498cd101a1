#include "classes/movie/view/GameStrategy.h"

#include "runtime/Library.h"

static const SymbolClass<GameStrategy> symbol("StrategyMC");

void GameStrategy::start(Container*, int, const QString&, bool) {}
