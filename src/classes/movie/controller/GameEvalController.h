// The evaluation after the match. It covers the stage, and has its own tune and ad banner.
#pragma once

#include "classes/movie/model/MovieTeamsInfo.h"
#include "qn/ui/RowList.h"
#include "runtime/TextField.h"
#include "social/Screen.h"

class GameEvalController : public Screen {
public:
    void init(const ResultInfo& result, const MovieTeamsInfo& info, const Handler<>& onClose);
    void remove() override;

private:
    void showSide(
        const QString& side, const ResultInfo::Team& team, const ResultInfo::Team& other, const QString& color);
    void fillGoal(int i, Clip& row);

    Part<TextField> _momTxt{this, "momTxt"};
    Part<TextField> _noGoalTxt{this, "noGoalTxt"};
    Part<RowList> _goalList{this, "goals"};
    Part<> _upBtn{this, "upBtn"};
    Part<> _downBtn{this, "downBtn"};
    Part<ButtonMotion> _closeBtn{this, "closeBtn"};
    std::vector<ResultInfo::Goal> _goals;
    bool _showsBanner = false;
};
