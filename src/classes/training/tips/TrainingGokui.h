// The operators' tips: the list of their titles.
#pragma once

#include "classes/common/host/SubScreen.h"
#include "qn/ui/RowList.h"

class TrainingGokui : public Screen {
public:
    void init(Handler<> onReady, Handler<> onReturn);

private:
    void config(const Value& reply);
    void fillRow(int i, Clip& row);
    void onTapRow(int i);

    Part<> _main{this, "main"};
    Part<> _emptyMc{this, "main.emptyMc"};
    Part<RowList> _box{this, "main.box"};
    Part<ButtonMotion> _returnBtn{this, "main.returnBtn"};
    SubScreen _page{this};

    Value _tips;
    Handler<> _onReady;
};
