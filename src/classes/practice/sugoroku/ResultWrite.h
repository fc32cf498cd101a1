// What a practice board sends at its end: all that PracticeConfig has gathered, the valuable part of it enciphered.
#pragma once

#include "base/Value.h"

#include <optional>

std::optional<Value> resultWriteArguments(); // none when the cipher fails
