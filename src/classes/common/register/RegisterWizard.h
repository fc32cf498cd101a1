// The registration: one of the user's own players takes the place of a default player of the club, with skill cards,
// abilities and a name. A top page and six steps; the menu's return button leads one back.
//
//     _page.show<RegisterWizard>({.replaces = {_main}, .menu = RegisterWizard::menu}).init();
//
// It fills the stage below the menu bar, with a room and a secretary of its own. A registration ends on the ground.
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
    std::deque<SubScreen> _steps; // one that is left forwards waits, hidden, as it is
};
