// Random numbers that tests can fix.
//
//     const Drill& drill = drills[drawLot(3)];
#pragma once

#include <optional>

int drawLot(int count); // from 0 to count - 1, each as likely as the others

void fixLots(std::optional<int> lot); // makes every draw return `lot % count`; nullopt: random again
