// The checks that every road must pass. Each returns a line for every fault, with its road and step.
#pragma once

#include "tests/harness/Road.h"

#include <functional>

// Checks that replies and pictures exist, texts are whole, tapping leads home and a second round leaks no objects.
QStringList checkRoad(const Road& road);

// Checks that tapping leads home however the calls of the last action end, and after the idle return, and that one tap
// too many commits to nothing. Calls `onTrial` with the steps before each trial, because the trial may crash.
QStringList sweepRoad(const Road& road, const std::function<void(const QString& trial)>& onTrial);
