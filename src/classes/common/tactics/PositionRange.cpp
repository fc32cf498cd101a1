#include "classes/common/tactics/PositionRange.h"

#include "social/PlayerStatus.h"

#include <algorithm>

constexpr double bestStrategy = 9999;
constexpr double shortestSide = 44.1; // a twentieth of the pitch's length
constexpr double longestSide = 220.5; // a quarter

PositionMatch judgePositionMatch(qint64 pos, qint64 dpos)
{
    const auto bothIn
        = [=](int first, int last) { return std::min(pos, dpos) >= first && std::max(pos, dpos) <= last; };
    if (pos == dpos)
        return PositionMatch::Same;
    return bothIn(0, 2) || bothIn(3, 6) || bothIn(7, 9) ? PositionMatch::SameLine : PositionMatch::OtherLine;
}

double positionRangeSide(const Value& player, qint64 slotPosition)
{
    const PositionMatch match = judgePositionMatch(player["position"].integer(), slotPosition);
    if (match == PositionMatch::OtherLine)
        return misplacedSide;
    const double strategy = std::min(addItemStatus(player)["strategy"].number(), bestStrategy);
    const double side = std::max(shortestSide + (longestSide - shortestSide) * strategy / bestStrategy, 0.0);
    return match == PositionMatch::Same ? side : side / 2;
}
