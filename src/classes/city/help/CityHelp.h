// The help centre: a board with the titles of all topics and a button to the data handover, or with one topic. The
// return button leads back by one step.
#pragma once

#include "classes/common/host/SubScreen.h"
#include "classes/common/inherit/CityInherit.h"
#include "qn/ui/RowList.h"

class CityHelp : public Screen {
public:
    void init(Handler<> onReady, Handler<> onReturn);

private:
    int topicCount() const { return _topics.size(); }
    void onSuccessRead(const Value& reply);
    void fillRow(int i, Clip& row);
    void onTapRow(int i);
    void onTapInheritBtn();
    void onTapReturnBtn();

    Part<> _top{this, "board.top"};
    Part<RowList> _box{this, "board.top.box"};
    Part<ButtonMotion> _returnBtn{this, "board.returnBtn"};
    SubScreen _topic{this};
    SubScreen _inherit{this};
    const Ref<CityInherit> _inheritPanel = create<CityInherit>(); // kept, with what was typed, until the help is left

    Value _topics;
    Handler<> _onReady;
    Handler<> _onReturn;
};
