// Works through roads in several processes, so that all cores help and a crash costs one road only.
//
//     return forEachRoad(roads, processes, [](const Road& road) { return checkRoad(road); }) ? 0 : 1;
//
// The caller must not have a QApplication yet: each process makes its own.
#pragma once

#include "tests/harness/Road.h"

#include <QApplication>

#include <functional>
#include <memory>
#include <span>

std::unique_ptr<QApplication> startWithoutDisplay();

// Removes "-jN" from the words and returns N. Without it, returns the number of cores, or fewer if memory is short.
int takeProcessCount(QStringList& words, int megabytesOfEach = 400);

// Calls `work` for each road, and prints the faults that it returns or throws. Returns true if there were none.
bool forEachRoad(const std::vector<Road>& roads, int processes, const std::function<QStringList(const Road&)>& work);

void noteTrial(const QString& trial); // printed if this process crashes or hangs from now on

// Allocates memory that this process shares with those that it forks. It is freed when the last of them ends.
void* shareMemory(size_t bytes);
template <class T>
std::span<T> shareMemory(size_t count)
{
    const std::span<T> all(static_cast<T*>(shareMemory(count * sizeof(T))), count);
    std::ranges::uninitialized_value_construct(all);
    return all;
}
