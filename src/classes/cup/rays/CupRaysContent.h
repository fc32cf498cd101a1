// The matches of a cup, with their results and movies. A score is hidden until the user has asked for it.
#pragma once

#include "classes/common/host/SubScreen.h"
#include "classes/cup/rays/RaysCup.h"
#include "qn/ui/RowList.h"

#include <set>

class CupRaysContent : public Screen {
public:
    void init(RaysCup cup, Handler<> onReady);

private:
    const Value& match(int i) const { return _matches[i]; }
    void onSuccessRead(const Value& reply);
    void fillRow(int i, Clip& row);
    void revealScore(int i);
    void onTapResultListBtn();
    void onTapResultBtn(int i);
    void onTapMovieBtn(int i);

    Part<RowList> _box{this, "box"};
    Part<ButtonMotion> _resultListBtn{this, "resultListBtn"};
    SubScreen _result{this};

    RaysCup _cup;
    Handler<> _onReady;
    Value _matches;
    std::set<int> _revealed;
};
