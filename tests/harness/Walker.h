// Plays at random from a seed: taps, drags, types and leaves the app, while replies fail or are slow. Throws when it
// finds a screen from which tapping does not lead home. A crash needs no check.
#pragma once

#include "tests/harness/Sight.h"

#include <random>

class TextField;

class Walker {
public:
    Walker(Game& game, unsigned seed) : _game(game), _random(seed) {}

    void walk(int steps); // from any screen

private:
    struct Target {
        Ref<DisplayObject> control;
        QPointF point;
    };

    void act();
    std::optional<Target> pickTarget(const DisplayObject* except = nullptr);
    void tapTwo(const Target& first);
    void type(TextField& field);
    void changeServer();
    void checkAlive();
    void note(const QString& step) { _steps.append(step); }
    int pick(int count) { return std::uniform_int_distribution(0, count - 1)(_random); }
    bool oneIn(int count) { return pick(count) == 0; }

    Game& _game;
    std::mt19937 _random;
    QStringList _steps; // since the last time at home, for the message
};
