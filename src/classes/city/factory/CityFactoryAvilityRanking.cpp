#include "classes/city/factory/CityFactoryAvilityRanking.h"

#include "classes/common/bonus/BonusLines.h"
#include "runtime/Library.h"

namespace {

const SymbolClass<CityFactoryAvilityRanking> symbol("CityFactoryAvilityRanking");

constexpr double rowPitch = 78;
constexpr qint64 medals = 3; // each has its frame; the one after them is for all other ranks

} // namespace

void CityFactoryAvilityRanking::build(const Value& reply)
{
    _abilities.assign(reply["abilities"].begin(), reply["abilities"].end());
    _box->init({.count = int(_abilities.size()),
        .symbol = "CityFactoryAvilityRankingList",
        .pitch = rowPitch,
        .upMark = _upBtn,
        .downMark = _downBtn,
        .onFill = {this, &CityFactoryAvilityRanking::fillRow}});
}

void CityFactoryAvilityRanking::fillRow(int i, Clip& row)
{
    const Value& ability = _abilities[i];
    const qint64 rank = ability["rank"].integer();
    row.part("medal").gotoAndStop(int(rank >= 1 && rank <= medals ? rank : medals + 1));
    row.part<TextField>("rankTxt").setText(ability["rank"].text());
    row.part<TextField>("anameTxt").setText(ability["name"].text());
    row.part<TextField>("pnameTxt").setText(ability["player_name"].text());
    row.part<TextField>("tnameTxt").setText(ability["team_name"].text());
    row.part<BonusLines>("bonusMc").show(abilityBonuses(ability));
}
