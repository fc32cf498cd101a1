// The scene in which a newcomer becomes a player of a club: the opening, the avatar maker, the position picker, the
// choice of the club and the press conference. The picker and the clubs have a button back to the maker. For a further
// account, the maker has one back to the title. The login at the end leaves the scene.
#pragma once

#include "chara/ChatterCharacter.h"
#include "classes/common/host/SubScreen.h"
#include "social/SceneModule.h"

class StartMain : public SceneModule {
public:
    void init() override;
    void remove() override;

private:
    void showMaker();
    void onShowMaker();
    void showPicker();
    void showClubs();
    void showConference();
    void say(const QString& line, ChatterCharacter::Mood mood = ChatterCharacter::Usual);

    Part<ButtonMotion> _returnBtn{this, "returnBtn"};
    SubScreen _step{this};
    Ref<ChatterCharacter> _secretary;
};
