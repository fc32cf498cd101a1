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

    Part<> _box{this, "box"};
    Part<> _leftBtn{this, "leftBtn"};
    Part<> _rightBtn{this, "rightBtn"};
    Part<ButtonMotion> _closeBtn{this, "closeBtn"};
    const Ref<SwipePager> _pager = make<SwipePager>(_box, _leftBtn, _rightBtn);
    std::optional<MovieTeamsInfo> _info; // as it was at the opening: the pages outlast the half
    bool _isFirst = true;
};
