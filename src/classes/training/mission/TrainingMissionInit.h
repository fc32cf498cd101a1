// The panel that resets the growth maxima. Then the training scene restarts.
#pragma once

#include "social/Screen.h"

class TrainingMissionInit : public Screen {
public:
    void init(Handler<> onReturn);

private:
    void onTapExecuteInitBtn();
    void reset();
    void onSuccessReset();

    Part<ButtonMotion> _executeInitBtn{this, "executeInitBtn"};
    Part<ButtonMotion> _cancelBtn{this, "cancelBtn"};
};
