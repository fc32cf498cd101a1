// The league's top keeps its way to the team sheet hidden.
#include "tests/harness/Steps.h"

static const Opener teamInfo(
    "teamInfoBtn", [](Game& game) { game.part("GameTop").part("teamInfoBtn").setVisible(true); });
