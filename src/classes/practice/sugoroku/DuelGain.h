// The points that a duel of rock, scissors and paper on the practice board is worth.
//
//     const Outcome outcome = judgeJanken(Hand::Rock, Hand::Paper);
//     const GainRange range = convertPoint(level, outcome);
//     const DuelGain gain = computeGain(range.draw(), {.rate = computeRate(wins, false, 12).of(outcome)});
#pragma once

enum class Hand { Rock, Scissors, Paper };
enum class Outcome { Draw, Win, Lose }; // for the user

Outcome judgeJanken(Hand my, Hand op);

struct GainRange {
    int min, max; // both inclusive

    int draw() const;
};

GainRange convertPoint(int menuLevel, Outcome outcome);

// The multipliers that a streak of wins offers.
struct WinStreakRate {
    double win, draw, lose;

    double of(Outcome outcome) const;

    friend bool operator==(const WinStreakRate&, const WinStreakRate&) = default;
};

// Small multipliers are raised after a stop on the start square, or after many steps.
WinStreakRate computeRate(int wins, bool stepStart, int stepCount);

struct GainFactors {
    double friendPercent = 0;
    bool coach = false;
    double practiceRate = 1;
    double rate = 1; // of the streak
};

struct DuelGain {
    int menuPoints; // from a coach, towards the next level of the menu
    int points;     // before the streak's multiplier
    int up;         // what the status gains

    friend bool operator==(const DuelGain&, const DuelGain&) = default;
};

DuelGain computeGain(int base, const GainFactors& factors);
