// The champions cup's best eleven, and its best player.
#pragma once

#include "classes/common/host/ReadingPage.h"

class CupChampRankingBest11 : public ReadingPage {
public:
    CupChampRankingBest11() : ReadingPage("readChampionsCupRankingBest11") {}

private:
    void build(const Value& reply) override;

    Part<> _eleven{this, "eleven"};
};
