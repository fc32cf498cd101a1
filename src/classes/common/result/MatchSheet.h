// Base of the screens that show how a match went: score, statistics, goals, the man of the match and both elevens with
// their ratings. They cover the stage, and are drawn like the symbol `MatchSheet`.
//
//     show({.sides = {sideOf(home), sideOf(away)}, .manOfTheMatch = name, .goals = goals});
#pragma once

#include "classes/common/result/MatchRating.h"
#include "qn/ui/RowList.h"
#include "social/Screen.h"

#include <array>

class MatchSheet : public Screen {
public:
    static constexpr std::array figureNames{"posession", "shoot", "ck", "pass", "cut"};

    struct Side {
        QString name, emblem, color, score;
        std::array<QString, figureNames.size()> figures;
        std::vector<MatchRating> ratings;
        bool hasOwnPlayer = false; // found by name, not by emblem: all-star sides have players of many clubs
    };
    struct Goal {
        qint64 minute;
        bool isLeft;
        QString scorer, assistant;
    };
    struct Report {
        std::array<Side, 2> sides; // the left one first
        QString manOfTheMatch;
        std::vector<Goal> goals;
    };

protected:
    void show(const Report& report);

    Part<ButtonMotion> _closeBtn{this, "closeBtn"};

private:
    void showSide(const QString& letter, const Side& side, const Side& other);
    void fillGoal(int i, Clip& row);

    Part<TextField> _momTxt{this, "momTxt"};
    Part<TextField> _noGoalTxt{this, "noGoalTxt"};
    Part<RowList> _goalList{this, "goals"};
    std::vector<Goal> _goals;
};
