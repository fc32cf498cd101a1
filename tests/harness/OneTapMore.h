// Somebody taps once more in one place, since nothing seems to happen. What he decides by that he has not meant.
#pragma once

#include "tests/harness/Road.h"

#include <functional>

// Half a second after the road's last tap, taps in the same place on what has come up there; also where the tapped
// control's like was, as in the further rows of a list. A fault for each control that writes by that.
QStringList tapOnceMore(const Road& road, const std::function<void(const QString& trial)>& onTrial);
