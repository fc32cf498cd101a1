// The champions cup's hall of history: the three clubs with the most titles, and the doors to the rankings.
#pragma once

#include "classes/common/host/SubScreen.h"

struct RankingList;

class CupChampRecord : public Screen {
public:
    void init(Handler<> onReady, Handler<> onReturn);

private:
    void onSuccessRead(const Value& reply);
    void showChampions();
    void openList(const RankingList& list);
    void onTapUnder4Btn();
    void onTapRankingBest11Btn();

    Part<> _top{this, "top"};
    Parts<ButtonMotion> _places{_top, "list"};
    Part<> _emptyMark{this, "top.emptyMark"};
    Part<ButtonMotion> _under4Btn{this, "top.under4Btn"};
    Part<ButtonMotion> _rankingBest11Btn{this, "top.rankingBest11Btn"};
    Part<ButtonMotion> _returnBtn{this, "top.returnBtn"};
    SubScreen _page{this};

    Handler<> _onReady;
    Value _champions;
};
