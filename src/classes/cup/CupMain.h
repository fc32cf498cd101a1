// The cup scene: its top with a button for each cup, and in its place the cup that the user has entered.
#pragma once

#include "classes/common/host/SubScreen.h"
#include "social/SceneModule.h"

class CupMain : public SceneModule {
public:
    void init() override;

private:
    void onSuccessRead(const Value& reply);
    void onTapChampionBtn();
    SubScreen::Options leaveTop();

    Part<> _top{this, "top"};
    Part<> _board{this, "board"};
    Part<ButtonMotion> _raysBtn{this, "top.raysBtn"};
    Part<ButtonMotion> _championBtn{this, "top.championBtn"};

    SubScreen _cup{this};
    bool _championsOpen = false;
};
