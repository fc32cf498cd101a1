// What follows from the phase of a scheduled match, wherever one is shown.
//
//     showTimeSigns(*this, progressOf(match), match);
#pragma once

#include "base/MatchProgress.h"

class Clip;

// By the text that the server sends as `state`. NoMatch for any other.
MatchProgress progressOfText(const QString& state);

// Shows the times of the match day that are worth a sign, on the page's `stamemFix`, `firstStart` and `secondStart`. A
// phase that has no name leaves the signs that are there.
void showTimeSigns(const Clip& page, MatchProgress progress, const Value& match);
