// The display size at which the benchmarks must keep their limits.
#pragma once

#include "runtime/Runtime.h"

constexpr QSize fullHd(1920, 1080);
constexpr double fullHdScale = 1080.0 / stageHeight;
constexpr QSize fullHdStage(int(stageWidth* fullHdScale), 1080); // the part that the stage covers
