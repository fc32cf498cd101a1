// The presents for filling the book of card players, and which of them the user has reached.
#pragma once

#include "social/Screen.h"

class PracticeCompletePresent : public Screen {
public:
    void init(int owned, Handler<> onClose);

private:
    Parts<> _presents{this, "present"};
    Parts<> _clears{this, "clear"};
    Part<ButtonMotion> _closeBtn{this, "closeBtn"};
};
