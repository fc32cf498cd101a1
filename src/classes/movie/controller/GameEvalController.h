// The evaluation after the match. It covers the stage, and has its own tune and ad banner.
#pragma once

#include "classes/movie/model/MovieTeamsInfo.h"
#include "social/Screen.h"

class GameEvalController : public Screen {
public:
    void init(const ResultInfo& result, const MovieTeamsInfo& info, const Handler<>& onClose);
};
