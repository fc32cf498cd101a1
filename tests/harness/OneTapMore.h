// Finds what a user commits to by accident when they tap again in the same place because nothing seems to happen.
#pragma once

#include "tests/harness/Road.h"

#include <functional>

// Half a second after the road's last tap, taps what has come up in the same place. Does the same for controls similar
// to the tapped one, as in the other rows of a list. Returns a fault for each control that sends a write command.
QStringList tapOnceMore(const Road& road, const std::function<void(const QString& trial)>& onTrial);
