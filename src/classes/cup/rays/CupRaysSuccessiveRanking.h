// The champions of a cup's past tournaments.
#pragma once

#include "classes/common/host/SubScreen.h"
#include "classes/cup/rays/RaysCup.h"
#include "qn/ui/RowList.h"

class CupRaysSuccessiveRanking : public Screen {
public:
    void init(RaysCup cup, Handler<> onReady);

private:
    void onSuccessRead(const Value& reply);
    void fillRow(int i, Clip& row);
    void onTapDetailBtn(int i);

    Part<RowList> _box{this, "box"};
    SubScreen _detail{this};

    RaysCup _cup;
    Handler<> _onReady;
    Value _champions;
};
