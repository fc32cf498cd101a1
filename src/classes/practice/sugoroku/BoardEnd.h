// The end of a practice board: its celebration, then the one write of all that was gained. The gains are kept until
// the user has sent them, or gives them up.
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
