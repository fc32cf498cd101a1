// Opens the team sheet from the league's top by its hidden button: no visible one leads there.
#include "button/ButtonMotion.h"
#include "tests/harness/Steps.h"

static const Opener teamSheet("teamSheet", [](Game& game) {
    ButtonMotion& button = game.part("GameTop").part<ButtonMotion>("teamInfoBtn");
    button.dispatch({Event::Tap, &button});
});
