// Registers one of the user's own players in the club, in place of a default player, with skill cards, abilities and a
// name. It has a top page and six steps; the menu's return button goes back by one.
//
//     _page.show<RegisterWizard>({.replaces = {_main}, .menu = RegisterWizard::menu}).init();
//
// It fills the stage behind the menu bar, with its own background and secretary. After a registration the user is back
// on the ground.
#pragma once

#include "chara/ChatterCharacter.h"
#include "classes/common/host/SubScreen.h"
#include "classes/common/register/RegisterStep.h"

#include <deque>

class RegisterWizard : public Screen {
public:
    static constexpr MenuLayout menu{.returnX = 119};

    RegisterWizard();

    void init();

private:
    void openStep(int page, DisplayObject* before); // the top page is 0
    void announce(int page, int from);

    Part<> _top{this, "top"};
    Part<ButtonMotion> _registerBtn{this, "top.registerBtn"};
    Part<> _progressMc{this, "progressMc"};
    Part<ChatterCharacter> _secretary{this, "secretary"};

    Registration _registration;
    std::deque<SubScreen> _steps; // earlier steps stay open, but hidden, behind the current one
};
