// Finds the buttons that pay where a dialog's button comes up: whoever taps such a place on and on pays on and on. That
// a button pays is seen from what the server's user owns before it is touched, and at the end.
//
//     Payments payments(game);
//     takeSteps(game, {"road:exchange/exchanged"});
//     payments.faults();
#pragma once

#include "tests/harness/Game.h"

class Payments {
public:
    explicit Payments(Game& game);
    ~Payments();

    // Of the button that was touched last, and those like it beside it. A dialog on show is answered.
    QStringList faults();

private:
    struct Finger;

    Game& _game;
    const Ref<Finger> _finger;
};
