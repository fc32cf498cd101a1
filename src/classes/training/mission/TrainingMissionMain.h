// The quests of one group, each with what it adds to the growth maxima.
#pragma once

#include "qn/ui/RowList.h"
#include "social/Screen.h"

bool isCleared(const Value& quest);

class TrainingMissionMain : public Screen {
public:
    void init(const QString& name, const Value& quests, Handler<> onReturn);

private:
    void fillRow(int i, Clip& row);

    Part<TextField> _nameTxt{this, "nameTxt"};
    Part<RowList> _box{this, "box"};
    Part<ButtonMotion> _closeBtn{this, "closeBtn"};

    Value _quests;
};
