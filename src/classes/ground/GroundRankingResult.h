// The notice that the ranking's results are out. Its whole text is in the drawing.
#pragma once

#include "social/Screen.h"

class GroundRankingResult : public Screen {
public:
    void init(Handler<> onReturn);

private:
    Part<ButtonMotion> _closeBtn{this, "closeBtn"};
};
