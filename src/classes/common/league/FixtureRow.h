// A match in a list, drawn like `FixtureRow` with a `dataBtn`. The list arms the buttons.
//
//     showFixture(row, i + 1, match);
//     showFixtureScore(row, match, revealed);
#pragma once

#include "base/Value.h"

class Clip;

// Of a match's teams, and how the names of their parts end.
inline constexpr std::pair<int, const char*> fixtureSides[] = {{0, "Home"}, {1, "Away"}};

bool isFinished(const Value& match);

// Its number, kickoff and teams, and the buttons or the mark of its phase.
void showFixture(const Clip& row, int number, const Value& match, bool marksUnderWay = true);
void showFixtureScore(const Clip& row, const Value& match, bool revealed);

// Among many movies the own match is the one to watch: only its button is gold.
void markOwnMovie(Clip& movieBtn, bool isOwn);
