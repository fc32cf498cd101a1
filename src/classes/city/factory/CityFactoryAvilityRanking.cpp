#include "classes/city/factory/CityFactoryAvilityRanking.h"

#include "classes/common/bonus/BonusLines.h"
#include "classes/common/library/OwnMark.h"
#include "classes/common/ranking/RankingPlace.h"

static const SymbolClass<CityFactoryAvilityRanking> symbol("CityFactoryAvilityRanking");

constexpr double rowPitch = 78;

void CityFactoryAvilityRanking::build(const Value& reply)
{
    _abilities = reply["abilities"].packed();
    _box->init({.count = _abilities.size(),
        .symbol = "CityFactoryAvilityRankingList",
        .pitch = rowPitch,
        .onFill = {this, &CityFactoryAvilityRanking::fillRow}});
}

void CityFactoryAvilityRanking::fillRow(int i, Clip& row)
{
    const Value& ability = _abilities[i];
    markOwn(row, isOwnPlayerOf(ability["team_name"].text(), ability["player_name"].text()));
    showPlace(row, ability["rank"]);
    row.part<TextField>("anameTxt").setText(ability["name"]);
    row.part<TextField>("pnameTxt").setText(ability["player_name"]);
    row.part<TextField>("tnameTxt").setText(ability["team_name"]);
    row.part<BonusLines>("bonusMc").show(abilityBonuses(ability));
}
