// The data hand-over: on the old device the user chooses an ID and a code for the account, on the new one they bring it
// there.
//
//     inherit->init({this, [this] { info.stage()->addChild(inherit); }});
#pragma once

#include "button/ButtonMotion.h"
#include "chara/ChatterCharacter.h"

class CityInherit : public Clip {
public:
    CityInherit();

    void init(const Handler<>& onReady); // `onReady` puts the panel on the display, at once
    void remove();

private:
    void onTapRegistBtn();
    void onSuccessRegist(const QString& code);
    void onTapExecuteBtn();
    void onSuccessInherit(const QString& uid, const QString& code);
    void onSuccessChangeAccount(const QString& code);

    Part<TextField> _idTxt{this, "idTxt"};
    Part<TextField> _passTxt{this, "passTxt"};
    Part<TextField> _inheritIdTxt{this, "inheritIdTxt"};
    Part<TextField> _inheritTxt{this, "inheritTxt"};
    Part<ButtonMotion> _registBtn{this, "registBtn"};
    Part<ButtonMotion> _executeBtn{this, "executeBtn"};
    Part<ButtonMotion> _closeBtn{this, "closeBtn"};
    Part<ChatterCharacter> _secretary{this, "secretary"};
};
