// Gives a friend the piece that was asked for.
#pragma once

#include "social/Screen.h"

class CityGiftPresent : public Screen {
public:
    void init(const Value& request, const Handler<>& onReturn, Handler<> onPresented);

private:
    void onTapPresentBtn();
    void onSuccessPresent();

    Part<> _box{this, "box"};
    Part<TextField> _nameTxt{this, "nameTxt"};
    Part<TextField> _countTxt{this, "countTxt"};
    Part<ButtonMotion> _presentBtn{this, "presentBtn"};
    Part<ButtonMotion> _closeBtn{this, "closeBtn"};

    Value _request;
    Handler<> _onPresented;
};
