// The time for one run of the program. It goes on while the computer sleeps, and does not jump when the user or the
// network sets the computer's clock. The window and the local server both use it.
#pragma once

#include <QDateTime>

QDateTime steadyTime();
