// Both teams' pages, over the whole stage while the match goes on.
#pragma once

#include "classes/movie/model/MovieTeamsInfo.h"
#include "social/Screen.h"

class TeamInfoController : public Screen {
public:
    void init(const MovieTeamsInfo& info, bool isFirst, const Handler<>& onClose);
};
