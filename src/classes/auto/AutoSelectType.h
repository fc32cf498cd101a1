// The five coaches, of whom the user chooses one for an automatic practice.
#pragma once

#include "classes/common/host/SubScreen.h"
#include "classes/common/practice/PracticeKinds.h"

class AutoSelectType : public Screen {
public:
    // The last two are those of AutoConfirm.
    void init(const Value& result, Handler<> onReturn, Handler<> onStarted, Handler<const Value&> onTicketResult);

private:
    void showType(const PracticeType& type);
    void moveConfirm(const PracticeType& type);

    Part<> _main{this, "main"};
    Part<ButtonMotion> _returnBtn{this, "main.returnBtn"};
    SubScreen _confirm{this};

    Value _result;
    Handler<> _onStarted;
    Handler<const Value&> _onTicketResult;
};
