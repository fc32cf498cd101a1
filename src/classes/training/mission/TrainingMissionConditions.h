// The server's text about the conditions of the quests.
#pragma once

#include "qn/ui/ScrollBox.h"
#include "social/Screen.h"

class TrainingMissionConditions : public Screen {
public:
    void init(Handler<> onReady, Handler<> onReturn);

private:
    void onSuccessRead(const Value& reply);

    Part<ScrollBox> _box{this, "box"};
    Part<TextField> _txt{this, "box.txt"};
    Part<ButtonMotion> _closeBtn{this, "closeBtn"};

    Handler<> _onReady;
};
