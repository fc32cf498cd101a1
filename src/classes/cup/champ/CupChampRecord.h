// The champions cup's hall of history: the three clubs with the most titles, and the doors to the rankings.
#pragma once

#include "classes/common/host/ReadingPage.h"
#include "classes/common/host/SubScreen.h"

struct RankingList;

class CupChampRecord : public ReadingPage {
public:
    CupChampRecord() : ReadingPage("readChampionsCupHistory", "top.returnBtn") {}

private:
    void build(const Value& reply) override;
    void showChampions();
    void openList(const RankingList& list);
    void onTapUnder4Btn();
    void onTapRankingBest11Btn();

    Part<> _top{this, "top"};
    Parts<ButtonMotion> _places{_top, "list"};
    Part<> _emptyMark{this, "top.emptyMark"};
    Part<ButtonMotion> _under4Btn{this, "top.under4Btn"};
    Part<ButtonMotion> _rankingBest11Btn{this, "top.rankingBest11Btn"};
    SubScreen _page{this};

    Value _champions;
};
