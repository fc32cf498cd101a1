// Works through roads in several processes, so that all cores help and a crash costs one road only.
//
//     return forEachRoad(roads, processes, [](const Road& road) { return checkRoad(road); }) ? 0 : 1;
//
// The caller has no QApplication yet: each process makes its own.
#pragma once

#include "tests/harness/Road.h"

#include <QApplication>

#include <functional>
#include <memory>
#include <span>

std::unique_ptr<QApplication> startWithoutDisplay();

// Takes "-jN" out of the words. Without it, one for each core that may be used, as long as the memory lasts.
int takeProcessCount(QStringList& words, int megabytesOfEach = 400);

// `work` gives faults, which are printed, as what it throws is. True when there were none.
bool forEachRoad(const std::vector<Road>& roads, int processes, const std::function<QStringList(const Road&)>& work);

void noteTrial(const QString& trial); // what is told if this process crashes or hangs from here on

// For what this process and those that it forks off write to each other. It stays until the last of them ends.
void* shareMemory(size_t bytes);
template <class T>
std::span<T> shareMemory(size_t count)
{
    const std::span<T> all(static_cast<T*>(shareMemory(count * sizeof(T))), count);
    std::ranges::uninitialized_value_construct(all);
    return all;
}
