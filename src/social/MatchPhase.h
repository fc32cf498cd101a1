// What follows from the phase of a scheduled match, wherever one is shown.
//
//     _firstStart->setVisible(timeSignsAt(progressOf(match)).firstStart);
#pragma once

#include "base/MatchProgress.h"

// By the text that the server sends as `state`. NoMatch for any other.
MatchProgress progressOfText(const QString& state);

// Which times of the match day are worth a sign.
struct TimeSigns {
    bool stamemFix;
    bool firstStart;
    bool secondStart;
};

TimeSigns timeSignsAt(MatchProgress progress);
