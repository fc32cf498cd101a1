// The checks that every road must pass. Each returns a line for every fault, with its road and step.
#pragma once

#include "tests/harness/Road.h"

#include <functional>

// Checks that replies and pictures exist, texts are whole, tapping leads home and a second round leaks no objects.
QStringList checkRoad(const Road& road);

// Checks that tapping leads home however the calls of the last action fail, and after ten minutes in another app.
// Checks that one tap too many sends no write command. Calls `onTrial` with the steps before each trial: it may crash.
QStringList sweepRoad(const Road& road, const std::function<void(const QString& trial)>& onTrial);
