// The choice among the groups of the upper leagues A to C; each opens its board.
#pragma once

#include "chara/ChatterCharacter.h"
#include "classes/common/host/SubScreen.h"

class GameOtherLeague : public Screen {
public:
    void init(Handler<> onReturn);

private:
    void openLeague(qint64 id);

    Part<ButtonMotion> _returnBtn{this, "returnBtn"};
    Part<ChatterCharacter> _secretary{this, "secretary"};
    SubScreen _board{this};
};
