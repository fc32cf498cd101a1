#include "classes/cup/champ/CupChampRankingBest11.h"

#include "classes/common/league/BestEleven.h"

static const SymbolClass<CupChampRankingBest11> symbol("CupChampRankingBest11");

void CupChampRankingBest11::build(const Value& reply)
{
    showBestEleven(*_eleven, reply["players"], reply["mom"].text());
}
