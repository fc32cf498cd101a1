// The time, in ms since the Unix epoch, as this run of the program knows it: it goes on while the computer sleeps, and
// does not jump when somebody, or the network, sets the computer's clock.
#pragma once

#include <QtGlobal>

qint64 steadyTime();
