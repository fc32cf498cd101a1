// The steps of roads and of `render`, as tests/roads/README.md lists them.
//
//     takeSteps(game, {"login", "tap:gameBtn"});
#pragma once

#include "tests/harness/Game.h"

// After each one the game comes to rest, unless the next one says how long to wait. Throws, naming the step.
void takeSteps(Game& game, const QStringList& steps);

// A part that is to be tapped, as soon as a finger can reach it, or "X,Y".
QPointF placeOf(Game& game, const QString& target);

// Where the last thing that the user does begins; only waiting follows it.
qsizetype lastActionOf(const QStringList& steps);

// Gives the step "open:NAME" its meaning, in a .cpp file beside the roads that need it.
struct Opener {
    using Open = void (*)(Game& game);
    Opener(const char* name, Open open);
};
