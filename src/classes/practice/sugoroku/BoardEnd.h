// The end of a practice board: the celebration, then a single write of all gains. They are kept on the device until
// they are sent or the user gives them up.
#pragma once

#include "social/Screen.h"

class BoardEnd : public Screen {
public:
    void init(Handler<const Value&> onWritten); // takes the reply

private:
    void writePracticeInfo();
    void onSuccessWrite(const Value& reply);
    void onFailWrite() { _failMc->setVisible(true); }
    void onTapGiveUpBtn();
    void giveUp();

    Part<> _waitMc{this, "waitMc"};
    Part<> _failMc{this, "failMc"};
    Part<ButtonMotion> _retryBtn{this, "failMc.retryBtn"};
    Part<ButtonMotion> _giveUpBtn{this, "failMc.returnBtn"};

    Handler<const Value&> _onWritten;
};
