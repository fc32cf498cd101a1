// A button that sounds when the finger comes down, not when it lifts.
#pragma once

#include "button/ButtonMotion.h"

class ButtonMotion2 : public ButtonMotion {
public:
    ButtonMotion2() : ButtonMotion("button2", "") {}

    const Ref<Clip> main = find("main"); // the part that moves, if the symbol has one
};
