// The five coaches, of whom the user chooses one for an automatic practice.
#pragma once

#include "classes/auto/AutoConfirm.h"
#include "classes/common/host/SubScreen.h"

class AutoSelectType : public Screen {
public:
    void init(const Value& result, Handler<> onReturn, const AutoRunHandlers& handlers);

private:
    void showType(const PracticeType& type);
    void moveConfirm(const PracticeType& type);

    Part<> _main{this, "main"};
    Part<ButtonMotion> _returnBtn{this, "main.returnBtn"};
    SubScreen _confirm{this};

    Value _result;
    AutoRunHandlers _handlers;
};
