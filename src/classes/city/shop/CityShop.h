// The shop's front: the shopkeeper, and the buttons to her goods and to the top-up.
#pragma once

#include "chara/ChatterCharacter.h"
#include "classes/common/host/SubScreen.h"

struct GoodsKind;

class CityShop : public Screen {
public:
    void init(Handler<> onReturn);

private:
    void openGoods(const GoodsKind& kind);
    void onTapFashionBtn();

    Part<ChatterCharacter> _character{this, "character"};
    Part<ButtonMotion> _drinkBtn{this, "drinkBtn"};
    Part<ButtonMotion> _ticketBtn{this, "ticketBtn"};
    Part<ButtonMotion> _fashionBtn{this, "fashionBtn"};
    Part<ButtonMotion> _paymentBtn{this, "paymentBtn"};
    Part<ButtonMotion> _returnBtn{this, "returnBtn"};

    SubScreen _subShop{this};
};
