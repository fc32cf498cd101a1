// The ranking hall: a button for each of the town's twelve rankings, with the name of its leader.
#pragma once

#include "classes/common/host/ReadingPage.h"
#include "classes/common/host/SubScreen.h"
#include "classes/common/ranking/RankingCommandTable.h"

class CityRanking : public ReadingPage {
public:
    CityRanking() : ReadingPage("readRankingInfo", "top.returnBtn") {}

private:
    void build(const Value& reply) override;
    void openList(const RankingList& list);

    Part<> _top{this, "top"};
    SubScreen _list{this};
};
