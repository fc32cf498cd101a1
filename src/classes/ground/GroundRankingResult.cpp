#include "classes/ground/GroundRankingResult.h"

static const SymbolClass<GroundRankingResult> symbol("GroundRankingResult");

void GroundRankingResult::init(Handler<> onReturn)
{
    _closeBtn->onExecute(std::move(onReturn));
}
