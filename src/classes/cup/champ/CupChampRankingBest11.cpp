#include "classes/cup/champ/CupChampRankingBest11.h"

#include "classes/common/league/BestEleven.h"

static const SymbolClass<CupChampRankingBest11> symbol("CupChampRankingBest11");

void CupChampRankingBest11::init(Handler<> onReady, Handler<> onReturn)
{
    _onReady = std::move(onReady);
    _returnBtn->onExecute(std::move(onReturn));
    call("readChampionsCupRankingBest11", {}, {this, &CupChampRankingBest11::onSuccessRead});
}

void CupChampRankingBest11::onSuccessRead(const Value& reply)
{
    showBestEleven(*_eleven, reply["players"], reply["mom"].text());
    _onReady();
}
