// A piece that the user asks their friends for, or gives to one of them.
#pragma once

#include "social/Screen.h"

class CityGiftPanel : public Screen {
public:
    struct Deed {
        const char* button;
        QString command;
        Value args;
        QString news; // the message after success
    };

    void init(const Value& piece, const Deed& deed, const Handler<>& onReturn, Handler<> onDone);

private:
    void send();

    Part<> _box{this, "box"};
    Part<TextField> _nameTxt{this, "nameTxt"};
    Part<ButtonMotion> _closeBtn{this, "closeBtn"};

    Deed _deed;
    Handler<> _onDone;
};
