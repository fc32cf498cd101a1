// Finds buttons that pay and lie where a dialog's button comes up: a user who keeps tapping there keeps paying. A
// button pays if the user owns less on the server at the end than before the touch.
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

    // Checks the button that was touched last, and similar ones beside it. Answers a dialog that is still open.
    QStringList faults();

private:
    struct Finger;

    Game& _game;
    const Ref<Finger> _finger;
};
