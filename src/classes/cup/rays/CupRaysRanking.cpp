#include "classes/cup/rays/CupRaysRanking.h"

#include "classes/cup/CupFrame.h"
#include "classes/cup/rays/CupRaysSuccessiveRanking.h"
#include "qn/util/DateUtil.h"

static const SymbolClass<CupRaysRanking> symbol("CupRaysRanking");

void CupRaysRanking::init(RaysCup cup, Handler<> onReady)
{
    _cup = cup;
    _onReady = std::move(onReady);
    _successiveRankingBtn->onExecute({this, &CupRaysRanking::moveRaysSuccessiveRankingScene});
    call("readRaysChampionTeamBest", _cup.args(), {this, &CupRaysRanking::onSuccessRead});
}

void CupRaysRanking::onSuccessRead(const Value& reply)
{
    _sheet->show(raysChampion(reply));
    _descriptionTxt->setText(reply["explanation"]);
    _description->scroll();
    _winTxt->setText(reply["team"]["win_count"]);
    _dateTxt->setText(DateUtil::getYMD(reply["date"].text()));
    _onReady();
}

void CupRaysRanking::moveRaysSuccessiveRankingScene()
{
    _list.open<CupRaysSuccessiveRanking>({.replaces = {_main}, .menu = cupMenu}).init(_cup, _list.ready());
}
