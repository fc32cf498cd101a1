// The arguments that a practice board sends at its end: everything gathered in PracticeConfig, with the valuable part
// enciphered.
#pragma once

#include "base/Value.h"

#include <optional>

std::optional<Value> resultWriteArguments(); // none when the cipher fails
