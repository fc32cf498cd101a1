// The card of an automatic practice that is under way or over, with what it costs.
#pragma once

#include "classes/common/practice/PracticeTypeCard.h"
#include "runtime/TextField.h"

class AutoTypeCard : public Clip {
public:
    void show(const Value& run, bool withCost);

private:
    Part<PracticeTypeCard> _main{this, "main"};
    Part<> _cost{this, "cost"};
    Part<TextField> _costTxt{this, "cost.costTxt"};
};
