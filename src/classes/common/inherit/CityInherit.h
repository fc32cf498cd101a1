// Moves the account to another device: the user chooses an ID and a code on the old one, and types both on the new one.
//
//     _inherit.open<CityInherit>({.place = SubScreen::Stage}).init(_inherit.ready());
#pragma once

#include "chara/ChatterCharacter.h"
#include "social/Screen.h"

class CityInherit : public Screen {
public:
    CityInherit();

    void init(const Handler<>& onReady); // calls `onReady` at once
    void remove() override;              // the close button calls it too

private:
    void onTapRegistBtn();
    void onSuccessRegist(const QString& id, const QString& code);
    void onTapExecuteBtn();
    void onSuccessInherit(const QString& uid, const QString& id, const QString& code);
    void onSuccessChangeAccount(const QString& id, const QString& code);

    Part<TextField> _idTxt{this, "idTxt"};
    Part<TextField> _passTxt{this, "passTxt"};
    Part<TextField> _inheritIdTxt{this, "inheritIdTxt"};
    Part<TextField> _inheritTxt{this, "inheritTxt"};
    Part<ButtonMotion> _registBtn{this, "registBtn"};
    Part<ButtonMotion> _executeBtn{this, "executeBtn"};
    Part<ButtonMotion> _closeBtn{this, "closeBtn"};
    Part<ChatterCharacter> _secretary{this, "secretary"};
};
