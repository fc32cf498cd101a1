// The board at the end of a half, in the units of the match window. It fades in, stands, fades out and calls back.
#pragma once

#include "classes/movie/model/MovieTeamsInfo.h"
#include "social/Screen.h"

class GameResultController : public Screen {
public:
    void init(const ResultInfo& result, const MovieTeamsInfo& info, bool isFirst, const Handler<>& onEnd);
};
