// The first screen of the sub-player scene: the tickets, the number of players, and buttons to create or change one.
#pragma once

#include "chara/ChatterCharacter.h"
#include "classes/common/host/SubScreen.h"

class SubPlayerTop : public Screen {
public:
    void init(const Value& result, Handler<> onReturn);

private:
    void showCounts();
    void onTapCreateBtn();
    void onCreate();
    void onFailCreate();
    void onReadAgain(const Value& result);
    void onTapChangeBtn();
    void change(const Value& player);
    void onSuccessChange(const Value& player);

    Part<> _main{this, "main"};
    Part<ChatterCharacter> _secretary{this, "main.secretary"};
    Part<TextField> _ticketTxt{this, "main.ticketTxt"};
    Part<TextField> _playerTxt{this, "main.playerTxt"};
    Part<ButtonMotion> _createBtn{this, "main.createBtn"};
    Part<ButtonMotion> _changeBtn{this, "main.changeBtn"};
    Part<ButtonMotion> _returnBtn{this, "main.returnBtn"};
    SubScreen _page{this};

    qint64 _tickets = 0;
    qint64 _players = 0;
    int _position = 0; // the tab on which the user left the choice of players
};
