// The page of a default player's card on which the user hands drinks over, and chooses those that the player takes.
#pragma once

#include "classes/common/host/SubScreen.h"

class GroundCharacterDetailNpcEquip : public Screen {
public:
    void init(Handler<> onGiveDrink, qint64 iid, Handler<> onReturn);

private:
    void openDrinks(qint64 iid);

    Part<ButtonMotion> _giveDrinkBtn{this, "giveDrinkBtn"};
    Part<ButtonMotion> _drinkBtn{this, "drinkBtn"};
    Part<ButtonMotion> _returnBtn{this, "returnBtn"};
    SubScreen _drinks{this};
};
