// The league scene: its top, and one at a time over it the screens to which the top leads.
#pragma once

#include "classes/common/host/SubScreen.h"
#include "classes/game/GameTop.h"
#include "social/SceneModule.h"

class GameMain : public SceneModule {
public:
    void init() override;
    void remove() override;

private:
    void onMoveMyLeague();
    void onMoveOtherLeague();
    void onMoveGameList();
    void onMoveTeamInformation();
    SubScreen::Options leaveTop();

    SubScreen _topPlace{this};
    SubScreen _page{this};
    Weak<GameTop> _top;
};
