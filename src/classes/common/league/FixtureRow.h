// Fills a row of a list of matches, drawn like `FixtureRow` with a `dataBtn`. The list gives the buttons their actions.
//
//     showFixture(row, i + 1, match);
//     showFixtureScore(row, match, revealed);
#pragma once

#include "base/Value.h"

class Clip;

// The index of each side in a match's `teams`, and the suffix of its parts' names.
inline constexpr std::pair<int, const char*> fixtureSides[] = {{0, "Home"}, {1, "Away"}};

bool isFinished(const Value& match);

// Shows the match's number, kick-off and teams, and the buttons or the mark for its phase.
void showFixture(const Clip& row, int number, const Value& match, bool marksUnderWay = true);
void showFixtureScore(const Clip& row, const Value& match, bool revealed);

// Makes the button gold for the user's own match, which is the one to watch among many.
void markOwnMovie(Clip& movieBtn, bool isOwn);
