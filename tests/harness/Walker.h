// A user without a plan: from a seed it taps and drags whatever can be touched, while some replies fail. A crash shows
// by itself; a dead screen, on which no touch changes anything any more, throws.
#pragma once

#include "tests/harness/Game.h"

#include <random>

class Walker {
public:
    Walker(Game& game, unsigned seed) : _game(game), _random(seed) {}

    void walk(int steps);

private:
    std::vector<Ref<DisplayObject>> targets() const; // what listens to the finger and can be reached
    void touch(const DisplayObject& target);
    void changeServer();
    void checkAlive();
    size_t state() const; // of all that a user could tell apart
    int pick(int count) { return std::uniform_int_distribution(0, count - 1)(_random); }

    Game& _game;
    std::mt19937 _random;
    QStringList _road; // the last touches, for the message
};
