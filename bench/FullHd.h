// The display for which the limits hold.
#pragma once

#include "runtime/Runtime.h"

constexpr QSize fullHd(1920, 1080);
constexpr double fullHdScale = 1080.0 / stageHeight;
constexpr QSize fullHdStage(int(stageWidth* fullHdScale), 1080); // the part that the stage covers
