// The scene in which a newcomer becomes a player of a club: the opening, the avatar maker, the position picker, the
// choice of the club and the press conference. Only a creation that has failed leads back; the login at the end
// leaves the scene.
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
    void showPicker();
    void showClubs();
    void showConference();
    void say(const QString& line);

    SubScreen _step{this};
    Ref<ChatterCharacter> _secretary;
};
