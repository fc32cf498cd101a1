// Asks the user's friends for a piece.
#pragma once

#include "social/Screen.h"

class CityGiftCollect : public Screen {
public:
    void init(const Value& piece, Handler<> onReturn);

private:
    void onTapCollectBtn();
    void onSuccessCollect();

    Part<> _box{this, "box"};
    Part<TextField> _nameTxt{this, "nameTxt"};
    Part<ButtonMotion> _collectBtn{this, "collectBtn"};
    Part<ButtonMotion> _closeBtn{this, "closeBtn"};

    Value _bid;
    Handler<> _onReturn;
};
