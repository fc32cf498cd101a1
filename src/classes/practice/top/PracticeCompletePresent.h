// The presents for collecting card players. Those that the user has not earned yet are silhouettes.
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
