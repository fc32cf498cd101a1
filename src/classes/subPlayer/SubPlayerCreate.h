// Creates a further player: the avatar maker, then the position picker, whose next button spends the ticket.
#pragma once

#include "chara/ChatterCharacter.h"
#include "classes/common/host/SubScreen.h"
#include "info/NewPlayer.h"

class SubPlayerCreate : public Screen {
public:
    void init(Handler<> onReady, Handler<> onReturn, Handler<> onCreate, Handler<> onFail);

private:
    void showMaker();
    void onShowMaker();
    void explainMaker();
    void showPicker();
    void write();

    Part<> _front{this, "front"}; // what lies over both steps
    Part<ChatterCharacter> _secretary{this, "front.secretary"};
    Part<ButtonMotion> _returnBtn{this, "front.returnBtn"};
    NewPlayer _player;
    SubScreen _step{this, SubScreen::WhenReady};

    Handler<> _onReady; // until the maker is shown for the first time
    Handler<> _onCreate;
    Handler<> _onFail;
};
