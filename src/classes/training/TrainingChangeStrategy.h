// The individual tactics in the training hub: the choice of a player and what follows, under one close button.
#pragma once

#include "classes/common/host/SubScreen.h"

class TrainingChangeStrategy : public Screen {
public:
    void init(Handler<> onReturn);

private:
    Part<ButtonMotion> _closeBtn{this, "closeBtn"};
    SubScreen _select{this};
};
