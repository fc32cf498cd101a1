// The card of a type of practice with the kinds that it trains, and its coach.
#pragma once

#include "classes/common/practice/PracticeKinds.h"
#include "runtime/Clip.h"
#include "runtime/TextField.h"

class AutoTypeCard : public Clip {
public:
    void show(const PracticeType& type, const QStringList& kinds);
    void showRun(const Value& run); // by its `type` and `practice_list`
    void showCost(const Value& run);

private:
    Part<> _face{this, "face"}; // a frame for each type
    Part<> _iconBox{this, "iconBox"};
    Part<> _cost{this, "cost"};
    Part<TextField> _costTxt{this, "cost.costTxt"};
};

void showCoach(Container* holder, const PracticeType& type, QSizeF box);
