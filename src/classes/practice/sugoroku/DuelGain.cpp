#include "classes/practice/sugoroku/DuelGain.h"

#include "base/Lot.h"

#include <algorithm>
#include <array>
#include <limits>

namespace {

constexpr std::array<GainRange, 11> levelRanges{{{110, 150}, {120, 160}, {130, 170}, {140, 180}, {150, 190}, {160, 200},
    {170, 210}, {180, 220}, {190, 230}, {200, 250}, {210, 270}}};
constexpr int drawPenalty = 30;
constexpr int losePenalty = 70;
constexpr int coachFactor = 2;

struct Streak {
    int from; // the number of wins from which this row applies
    WinStreakRate rates;
};
constexpr Streak streaks[]{{0, {1, 1, 1}}, {1, {3, 2.5, 2}}, {2, {4, 3.5, 3}}, {3, {5, 4.5, 4}}, {4, {6, 5.5, 5}},
    {5, {7, 6.5, 6}}, {6, {8, 7.5, 7}}, {7, {10, 9.5, 9}}, {8, {15, 14.5, 14}}, {9, {20, 19.5, 19}}, {10, {25, 24, 23}},
    {15, {50, 48, 46}}, {20, {70, 65, 60}}, {25, {90, 80, 70}}, {30, {100, 90, 80}}};

// Raises rates below a limit. They may then exceed rates that reach the limit: at nine wins, losing may be worth more
// than winning.
struct Floor {
    double below, becomes;

    double raise(double rate) const { return rate < below ? becomes : rate; }
    WinStreakRate raise(const WinStreakRate& rates) const
    {
        return {raise(rates.win), raise(rates.draw), raise(rates.lose)};
    }
};
constexpr Floor startFloor{20, 30};
constexpr Floor longWayFloor{10, 20};
constexpr int longWay = 35; // steps

// Also limits the result: some factors come from the server, and may be anything.
int truncated(double points)
{
    return points > 0 ? int(std::min<double>(points, std::numeric_limits<int>::max())) : 0;
}

} // namespace

Outcome judgeJanken(Hand my, Hand op)
{
    if (my == op)
        return Outcome::Draw;
    return (int(my) + 1) % 3 == int(op) ? Outcome::Win : Outcome::Lose;
}

int GainRange::draw() const
{
    return min + drawLot(max - min + 1);
}

GainRange convertPoint(int menuLevel, Outcome outcome)
{
    const GainRange& range = levelRanges[size_t(std::clamp(menuLevel, 0, int(levelRanges.size()) - 1))];
    const int penalty = outcome == Outcome::Win ? 0 : outcome == Outcome::Draw ? drawPenalty : losePenalty;
    return {range.min - penalty, range.max - penalty};
}

double WinStreakRate::of(Outcome outcome) const
{
    return outcome == Outcome::Win ? win : outcome == Outcome::Draw ? draw : lose;
}

WinStreakRate computeRate(int wins, bool stepStart, int stepCount)
{
    WinStreakRate rates = streaks[0].rates;
    for (const Streak& streak : streaks) {
        if (wins >= streak.from)
            rates = streak.rates;
    }
    if (stepStart)
        return startFloor.raise(rates);
    return stepCount >= longWay ? longWayFloor.raise(rates) : rates;
}

DuelGain computeGain(int base, const GainFactors& factors)
{
    const double withFriend = base * (1 + factors.friendPercent / 100);
    const int menuPoints = factors.coach ? truncated(withFriend * coachFactor) : 0;
    const int points = truncated((factors.coach ? menuPoints : withFriend) * factors.practiceRate);
    return {menuPoints, points, truncated(points * factors.rate)};
}
