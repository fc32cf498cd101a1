// Five pictures that show a new user around, each with a line of the secretary. They are shown at every start until the
// last one has been confirmed.
#pragma once

#include "chara/ChatterCharacter.h"
#include "qn/ui/SwipePager.h"
#include "social/Screen.h"

class Tutorial : public Screen {
public:
    void init(Handler<> startGame);

private:
    void onTapLeft() { _pager->onTapLeft(); }
    void onTapRight();
    void onCompleteChangePage();
    void speak();
    bool isLastPage() const { return _pager->page() == _pager->pageAll() - 1; }

    Part<> _box{this, "box"};
    Part<ButtonMotion> _leftBtn{this, "leftBtn"};
    Part<ButtonMotion> _rightBtn{this, "rightBtn"};
    Part<ChatterCharacter> _secretary{this, "secretary"};
    const Ref<SwipePager> _pager = make<SwipePager>(_box, nullptr, nullptr);
    Handler<> _startGame;
};
