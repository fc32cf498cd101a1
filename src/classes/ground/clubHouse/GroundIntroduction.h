// The secretary in the club house, who speaks the club's introduction. A member of the club rewrites it in her bubble.
#pragma once

#include "chara/ChatterCharacter.h"
#include "classes/common/host/LiftedParts.h"

class GroundIntroduction : public Screen {
public:
    void init(const QString& introduction, bool canChange); // on the display
    void showWhole();                                       // at once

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
    Part<ButtonMotion> _changeTeamMsgBtn{this, "changeTeamMsgBtn"};
    Part<ButtonMotion> _endBtn{this, "endBtn"}; // in its place while the text is edited

    LiftedParts _lifted{this};
    QString _text; // also one that could not be saved: it stays, to be edited or sent again
    QString _saved;
};
