// The exchange office's front: the clerk, and the buttons to the gift series and to the friends' requests.
#pragma once

#include "chara/ChatterCharacter.h"
#include "classes/common/host/SubScreen.h"

class CityExchange : public Screen {
public:
    void init(Handler<> onReturn);

private:
    template <class List>
    void openList();

    Part<ChatterCharacter> _character{this, "character"};
    Part<ButtonMotion> _itemExchangeBtn{this, "itemExchangeBtn"};
    Part<ButtonMotion> _recruitBtn{this, "recruitBtn"};
    Part<ButtonMotion> _returnBtn{this, "returnBtn"};

    SubScreen _list{this};
};
