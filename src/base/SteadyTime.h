// The date and time, taken from the computer's clock once in a run. It goes on while the computer sleeps, and does not
// jump when the user or the network sets that clock. The window and the local server both use it.
#pragma once

#include <QDateTime>

QDateTime steadyTime();
