// The phase of a scheduled match, and the times that a page shows in it.
//
//     showTimeSigns(*this, progressOf(match), match);
#pragma once

#include "base/MatchProgress.h"

class Clip;

// The phase for the server's text `state`; NoMatch for an unknown text.
MatchProgress progressOfText(const QString& state);

// Shows the times that matter in this phase, on the page's parts `stamemFix`, `firstStart` and `secondStart`. In an
// unknown phase it only updates the texts.
void showTimeSigns(const Clip& page, MatchProgress progress, const Value& match);
