// The application for a transfer: asks the user, sends it, and tells how it went. A club without a captain takes the
// player at once, and the ground begins anew.
//
//     applyForTransfer(this, tid);
#pragma once

#include "base/Object.h"

#include <QtGlobal>

void applyForTransfer(Object* screen, qint64 tid); // nothing more happens once the screen is removed
