// The square around a slot's point in which its player may stand.
#pragma once

#include "base/Value.h"

enum class PositionMatch { Same, SameLine, OtherLine };

PositionMatch judgePositionMatch(qint64 pos, qint64 dpos);

constexpr double misplacedSide = 2; // for a player outside their own line, who can hardly be moved

// The side of the square in stage units. It grows with the player's `strategy`, equipment included.
double positionRangeSide(const Value& player, qint64 slotPosition);
