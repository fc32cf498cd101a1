// The ranking hall: a button for each of the town's twelve rankings, with the name of who leads it.
#pragma once

#include "classes/common/host/SubScreen.h"
#include "classes/common/ranking/RankingCommandTable.h"

class CityRanking : public Screen {
public:
    void init(Handler<> onReady, Handler<> onReturn);

private:
    void config(const Value& reply);
    void openList(const RankingList& list);

    Part<> _top{this, "top"};
    Part<ButtonMotion> _returnBtn{this, "top.returnBtn"};
    SubScreen _list{this};

    Handler<> _onReady;
};
