#include "classes/practice/sugoroku/DuelGain.h"

#include <gtest/gtest.h>

#include <climits>

TEST(DuelGainTest, rockBeatsScissorsBeatPaperBeatsRock)
{
    using enum Hand;
    for (const auto& [strong, weak] : {std::pair(Rock, Scissors), {Scissors, Paper}, {Paper, Rock}}) {
        EXPECT_EQ(judgeJanken(strong, weak), Outcome::Win);
        EXPECT_EQ(judgeJanken(weak, strong), Outcome::Lose);
        EXPECT_EQ(judgeJanken(weak, weak), Outcome::Draw);
    }
}

TEST(DuelGainTest, theRangeGoesByLevelAndOutcome)
{
    using enum Outcome;
    const struct {
        int level;
        Outcome outcome;
        int min, max;
    } cases[]{{0, Lose, 40, 80}, {3, Lose, 70, 110}, {8, Win, 190, 230}, {9, Win, 200, 250}, {10, Draw, 180, 240},
        {11, Win, 210, 270}, {-1, Win, 110, 150}};
    for (const auto& [level, outcome, min, max] : cases) {
        const GainRange range = convertPoint(level, outcome);
        EXPECT_EQ(std::pair(range.min, range.max), std::pair(min, max)) << "level " << level;
    }
}

TEST(DuelGainTest, theMultipliersGoByStreakAndFloors)
{
    const struct {
        int wins;
        bool stepStart;
        int stepCount;
        WinStreakRate rates;
    } cases[]{
        {-1, false, 0, {1, 1, 1}},
        {0, false, 34, {1, 1, 1}},
        {1, false, 0, {3, 2.5, 2}},
        {14, false, 0, {25, 24, 23}},
        {15, false, 0, {50, 48, 46}},
        {20, false, 0, {70, 65, 60}},
        {24, false, 0, {70, 65, 60}},
        {25, false, 0, {90, 80, 70}},
        {29, false, 0, {90, 80, 70}},
        {30, false, 0, {100, 90, 80}},
        {9, true, 0, {20, 30, 30}},
        {0, true, 35, {30, 30, 30}},
        {7, false, 35, {10, 20, 20}},
        {9, false, 35, {20, 19.5, 19}},
    };
    for (const auto& [wins, stepStart, stepCount, rates] : cases)
        EXPECT_EQ(computeRate(wins, stepStart, stepCount), rates) << wins << " wins, " << stepCount << " steps";
}

TEST(DuelGainTest, isCutAfterCoachPracticeRateAndStreakButNotAfterTheFriend)
{
    const std::pair<GainFactors, DuelGain> cases[]{
        {{.friendPercent = 50, .coach = true, .practiceRate = 1.5, .rate = 2}, {303, 454, 908}},
        {{.friendPercent = 50, .practiceRate = 1.5, .rate = 2}, {0, 227, 454}},
        {{.rate = 2.5}, {0, 101, 252}},
        {{.practiceRate = -1}, {0, 0, 0}},
        {{.practiceRate = 1e30, .rate = 2}, {0, INT_MAX, INT_MAX}},
    };
    for (const auto& [factors, gain] : cases)
        EXPECT_EQ(computeGain(101, factors), gain) << gain.up;
}
