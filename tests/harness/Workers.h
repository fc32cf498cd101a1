// Works through roads in several processes, so that all cores help and a crash costs one road only.
//
//     return forEachRoad(roads, processes, [](const Road& road) { return checkRoad(road); }) ? 0 : 1;
//
// The caller has no QApplication yet: each process makes its own.
#pragma once

#include "tests/harness/Road.h"

#include <QApplication>

#include <functional>

std::unique_ptr<QApplication> startWithoutDisplay();

int takeProcessCount(QStringList& words); // takes "-jN" out of them; without it, one for each core

// `work` gives faults, which are printed, as what it throws is. True when there were none.
bool forEachRoad(const std::vector<Road>& roads, int processes, const std::function<QStringList(const Road&)>& work);

void noteTrial(const QString& trial); // what is told if this process crashes or hangs from here on
