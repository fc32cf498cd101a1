// The dialog in which the user's club makes a visited one its satellite, or ends that contract.
#pragma once

#include "social/Screen.h"

class GroundSatelight : public Screen {
public:
    enum Mode { Make = 1, End = 2 }; // also the frames of the dialog and of its button

    void init(Mode mode, qint64 tickets, qint64 tid, const QString& teamName, Handler<> onReturn);

private:
    void onTapExecuteBtn();
    void onSuccessWrite();

    Part<TextField> _nameTxt{this, "nameTxt"};
    Part<TextField> _countTxt{this, "countTxt"};
    Part<ButtonMotion> _executeBtn{this, "executeBtn"};
    Part<ButtonMotion> _closeBtn{this, "closeBtn"};

    Mode _mode = Make;
    qint64 _tid = 0;
};
