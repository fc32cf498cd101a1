// No button leads from the league's top to the team sheet: the one that did is hidden.
#include "button/ButtonMotion.h"
#include "tests/harness/Steps.h"

static const Opener teamSheet("teamSheet", [](Game& game) {
    ButtonMotion& button = game.part("GameTop").part<ButtonMotion>("teamInfoBtn");
    button.dispatch({Event::Tap, &button});
});
