// The form with which the user sends a request to the operators, once in 24 hours. It covers the whole stage.
//
//     if (CityAdminBoard::admitUser())
//         _page.show<CityAdminBoard>({.place = SubScreen::Stage}).init(_page.back());
#pragma once

#include "social/Screen.h"

class CityAdminBoard : public Screen {
public:
    // Whether the last request from this device is long enough ago. If not, the user is told how long to wait.
    static bool admitUser();

    void init(Handler<> onReturn);

private:
    void onTapTxt();
    void onTapSendBtn();
    void send(const QString& text);
    void onSuccessSend();

    Part<TextField> _txt{this, "txt"};
    Part<> _mouth{this, "secretary.mouth"};
    Part<ButtonMotion> _sendBtn{this, "sendBtn"};
    Part<ButtonMotion> _returnBtn{this, "returnBtn"};

    Handler<> _onReturn;
    bool _showsInstructions = true;
};
