// The titles of the help's topics, and below them the way to the data hand-over.
#pragma once

#include "classes/common/host/SubScreen.h"
#include "classes/common/inherit/CityInherit.h"
#include "qn/ui/RowList.h"

class CityHelpTop : public Screen {
public:
    void init(const Value& topics, Handler<const Value&> onTopic);

private:
    int topicCount() const { return _topics.size(); }
    void fillRow(int i, Clip& row);
    void onTapRow(int i);
    void onTapInheritBtn();

    Part<RowList> _box{this, "box"};
    SubScreen _inherit{this};
    const Ref<CityInherit> _inheritPanel = create<CityInherit>(); // keeps what was typed while the list is there

    Value _topics;
    Handler<const Value&> _onTopic;
};
