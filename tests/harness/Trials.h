// What every road is put through. Each gives a line for every fault, with the road and the step in it.
#pragma once

#include "tests/harness/Road.h"

#include <functional>

// Every reply and picture is there, the texts are whole, tapping leads home, a second round leaves nothing behind.
QStringList checkRoad(const Road& road);

// Tapping leads home however the calls of the last step end, and after the idle return; one tap too many decides
// nothing. `onTrial` hears the steps of each trial before it begins: it may be the last.
QStringList sweepRoad(const Road& road, const std::function<void(const QString& trial)>& onTrial);
