// The main page of a player's card: the profile, which the user can edit on their own card, the record, and the buttons
// that apply to the player shown.
#pragma once

#include "social/Screen.h"

class GroundCharacterDetailTop : public Screen {
public:
    void init(const Value& player, bool own);

    Part<ButtonMotion> statusBtn{this, "statusBtn"};
    Part<ButtonMotion> skillBtn{this, "skillBtn"};
    Part<ButtonMotion> fashionBtn{this, "fashionBtn"};
    Part<ButtonMotion> trophyBtn{this, "trophyBtn"};
    Part<ButtonMotion> friendBtn{this, "friendBtn"};
    Part<ButtonMotion> friendListBtn{this, "friendListBtn"};
    Part<ButtonMotion> userBoardBtn{this, "userBoardBtn"};
    Part<ButtonMotion> selectedPlayerBtn{this, "selectedPlayerBtn"};
    Part<ButtonMotion> dismissalBtn{this, "dismissalBtn"};
    Part<ButtonMotion> drinkBtn{this, "drinkBtn"};
    Part<ButtonMotion> resetBtn{this, "resetBtn"};

private:
    void showRecord(const Value& player);
    void showButtons(bool own, bool npc);

    void onTapProfileBtn();
    void onKeyboardClosed();
    void writeProfile();
    void readProfile();
    void showSavedProfile();

    Part<TextField> _prTxt{this, "prTxt"};
    Part<> _noProfileMc{this, "noProfileMc"};
    Part<TextField> _loginTimeTxt{this, "loginTimeTxt"};
    Part<ButtonMotion> _profileBtn{this, "profileBtn"};
    Part<> _filterBox{this, "filterBox"}; // covers all but the profile while it is edited
    Part<> _buttonRow{this, "buttonRow"}; // marks the middle of the row of buttons

    QString _pr; // the profile as the server has it
};
