// Chance, which tests can take into their hands.
//
//     const Drill& drill = drills[drawLot(3)];
#pragma once

#include <optional>

int drawLot(int count); // from 0 to count - 1, each as likely as the others

void fixLots(std::optional<int> lot); // every draw gives this, modulo its count; none: chance again
