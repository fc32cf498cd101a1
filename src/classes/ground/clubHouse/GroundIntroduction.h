// The secretary in the club house, who speaks the club's introduction. Members of the club can edit it in her bubble.
#pragma once

#include "chara/ChatterCharacter.h"
#include "classes/common/host/LiftedParts.h"

class GroundIntroduction : public Screen {
public:
    void init(const QString& introduction, bool canChange); // call it when the part is on the display
    void showWhole();                                       // the whole introduction at once

private:
    void onTapChangeTeamMsgBtn();
    void onCloseKeyboard();
    void endEditing();
    void discard();
    void write();
    void onSuccessWrite();
    void readSaved();

    Part<ChatterCharacter> _secretary{this, "secretary"};
    Part<> _bubble{this, "secretary.mc"};
    Part<> _noIntroductionMc{this, "secretary.noIntroductionMc"};
    Part<ButtonMotion> _changeTeamMsgBtn{this, "changeTeamMsgBtn"};
    Part<ButtonMotion> _endBtn{this, "endBtn"}; // replaces the button above while the text is edited

    LiftedParts _lifted{this};
    QString _text; // as it is shown; one that could not be saved stays, to be edited or sent again
    QString _saved;
};
