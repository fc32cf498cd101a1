#include "classes/cup/rays/CupRaysSuccessiveRanking.h"

#include "classes/common/ranking/RankingPlace.h"
#include "classes/cup/rays/CupRaysSuccessiveRankingDetail.h"

static const SymbolClass<CupRaysSuccessiveRanking> symbol("CupRaysSuccessiveRanking");

constexpr double rowPitch = 82;

void CupRaysSuccessiveRanking::init(RaysCup cup, Handler<> onReady)
{
    _cup = cup;
    _onReady = std::move(onReady);
    call("readRaysChampionTeamList", _cup.args(), {this, &CupRaysSuccessiveRanking::onSuccessRead});
}

void CupRaysSuccessiveRanking::onSuccessRead(const Value& reply)
{
    _champions = reply["list"].packed();
    _box->init({.count = _champions.size(),
        .symbol = "CupRaysSuccessiveRankingList",
        .pitch = rowPitch,
        .onFill = {this, &CupRaysSuccessiveRanking::fillRow}});
    _onReady();
}

void CupRaysSuccessiveRanking::fillRow(int i, Clip& row)
{
    const Value& champion = _champions[i];
    showPlace(row, champion["rank"]);
    row.part<TextField>("nameTxt").setText(QString("第%1回大会").arg(champion["nid"].text()));
    row.part<TextField>("countTxt").setText(champion["win_count"]);
    row.part<TextField>("statusTxt").setText(champion["status"]);
    row.part<ButtonMotion>("detailBtn").onExecute({this, [=, this] { onTapDetailBtn(i); }}, _box->tapLimit());
}

void CupRaysSuccessiveRanking::onTapDetailBtn(int i)
{
    const Value& champion = _champions[i];
    _detail.open<CupRaysSuccessiveRankingDetail>({.place = SubScreen::Dimmed})
        .init(_cup, _detail.ready(), _detail.back(), champion["tid"], champion["nid"]);
}
