#include "classes/ground/GroundRankingResult.h"

#include "runtime/Library.h"

static const SymbolClass<GroundRankingResult> symbol("GroundRankingResult");

void GroundRankingResult::init(Handler<> onReturn)
{
    _closeBtn->onExecute(std::move(onReturn));
}
