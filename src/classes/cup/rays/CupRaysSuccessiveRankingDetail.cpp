#include "classes/cup/rays/CupRaysSuccessiveRankingDetail.h"

static const SymbolClass<CupRaysSuccessiveRankingDetail> symbol("CupRaysSuccessiveRankingDetail");

void CupRaysSuccessiveRankingDetail::init(
    RaysCup cup, Handler<> onReady, Handler<> onClose, const Value& tid, const Value& nid)
{
    _onReady = std::move(onReady);
    _closeBtn->onExecute(std::move(onClose));
    call("readRaysRankingTeam", cup.args({{"tid", tid}, {"nid", nid}}),
        {this, &CupRaysSuccessiveRankingDetail::onSuccessRead});
}

void CupRaysSuccessiveRankingDetail::onSuccessRead(const Value& reply)
{
    _sheet->show(raysChampion(reply));
    _onReady();
}
