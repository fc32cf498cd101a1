// A screen of the factory that reads once and shows what has come.
#pragma once

#include "social/Screen.h"

class FactoryPage : public Screen {
public:
    void init(Handler<> onReady, Handler<> onReturn);

protected:
    explicit FactoryPage(const char* command) : _command(command) {}

    virtual void build(const Value& reply) = 0; // it is on the display by then

private:
    void onSuccessRead(const Value& reply);

    Part<ButtonMotion> _returnBtn{this, "returnBtn"};

    const char* const _command;
    Handler<> _onReady;
};
