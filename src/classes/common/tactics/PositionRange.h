// How far a player may stand from the point of its slot.
#pragma once

#include "base/Value.h"

enum class PositionMatch { Same, SameLine, OtherLine };

PositionMatch judgePositionMatch(qint64 pos, qint64 dpos);

constexpr double misplacedSide = 2; // of who stands in another line: no more than a hair's breadth

// The side of the square, in units of the screen: it grows with the player's `strategy`, equipment included.
double positionRangeSide(const Value& player, qint64 slotPosition);
