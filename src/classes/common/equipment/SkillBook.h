// The catalogue of all skill cards; those that the user does not own lie face down. It fills the stage.
//
//     _book.open<SkillBook>({.place = SubScreen::Stage}).init(_book.ready(), _book.back());
#pragma once

#include "classes/common/equipment/TilePager.h"
#include "social/Screen.h"

class SkillBook : public Screen {
public:
    void init(Handler<> onReady, Handler<> onReturn);

private:
    void onSuccessRead(const Value& reply);

    Part<TilePager> _tiles{this, "tilesMc"};
    Part<> _pageMc{this, "tilesMc.pageMc"};
    Part<> _emptyMc{this, "emptyMc"};
    Part<ButtonMotion> _returnBtn{this, "returnBtn"};
    Handler<> _onReady;
};
