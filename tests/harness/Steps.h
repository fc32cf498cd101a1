// The steps of roads and of `render`, as tests/roads/README.md lists them.
//
//     takeSteps(game, {"login", "tap:gameBtn"});
#pragma once

#include "tests/harness/Game.h"

// Lets the game settle after each action, unless the next step says how long to wait. Exceptions name the step.
void takeSteps(Game& game, const QStringList& steps);

// Returns where to touch the target: "X,Y", or a part as soon as a finger can reach it.
QPointF placeOf(Game& game, const QString& target);

// Returns the index of the last step in which the user does something.
qsizetype lastActionOf(const QStringList& steps);

// Defines the step "open:NAME", in a .cpp file beside the roads that need it.
struct Opener {
    using Open = void (*)(Game& game);
    Opener(const char* name, Open open);
};
