// Applies for a transfer to another club: asks the user, sends the application and reports the outcome. A club without
// a captain takes the player at once; then the ground scene restarts.
//
//     applyForTransfer(this, tid);
#pragma once

#include "base/Object.h"

#include <QtGlobal>

void applyForTransfer(Object* screen, qint64 tid); // nothing more happens once the screen is removed
