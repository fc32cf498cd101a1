// The time as this run of the program knows it: it goes on while the computer sleeps, and does not jump when somebody,
// or the network, sets the computer's clock. The window and the local server both go by it.
#pragma once

#include <QDateTime>

QDateTime steadyTime();
