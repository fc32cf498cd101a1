// Tells that the results of the ranking are out. All that it says is in its drawing.
#pragma once

#include "social/Screen.h"

class GroundRankingResult : public Screen {
public:
    void init(Handler<> onReturn);

private:
    Part<ButtonMotion> _closeBtn{this, "closeBtn"};
};
