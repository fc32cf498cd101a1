// Both teams' pages, over the whole stage while the match goes on.
#pragma once

#include "classes/movie/model/MovieTeamsInfo.h"
#include "qn/ui/SwipePager.h"
#include "social/Screen.h"

class TeamInfoController : public Screen {
public:
    void init(const MovieTeamsInfo& info, bool isFirst, const Handler<>& onClose);

private:
    void showPages();
    void makePage(int side, Container* page);

    Part<> _leftBtn{this, "leftBtn"};
    Part<ButtonMotion> _closeBtn{this, "closeBtn"};
    const Ref<SwipePager> _pager = make<SwipePager>(this);
    std::optional<MovieTeamsInfo> _info; // a copy, as the pages may outlast the half
    bool _isFirst = true;
};
