// The individual tactics in the training hub: a StrategySelect with a close button.
#pragma once

#include "classes/common/host/SubScreen.h"

class TrainingChangeStrategy : public Screen {
public:
    void init(Handler<> onReturn);

private:
    Part<ButtonMotion> _closeBtn{this, "closeBtn"};
    SubScreen _select{this};
};
