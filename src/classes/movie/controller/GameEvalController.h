// The evaluation after the match: a sheet with the figures from the match file, and a tune of its own.
#pragma once

#include "classes/common/result/MatchSheet.h"
#include "classes/movie/model/MovieTeamsInfo.h"

class GameEvalController : public MatchSheet {
public:
    void init(const ResultInfo& result, const MovieTeamsInfo& info, const Handler<>& onClose);

private:
    void showShootOut(const ShootOutInfo& shootOut);

    Part<> _shootOut{this, "shootOut"};
};
