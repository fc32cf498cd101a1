// The presentation of both sides before a half, in the units of the match window. It begins with the start logo.
#pragma once

#include "classes/movie/view/IntroPanel.h"
#include "social/Screen.h"

class GameIntroController : public Screen {
public:
    // `onEnd` runs while the last panel still fades.
    void startAnim(const MovieTeamsInfo& info, const Ref<MovieTeamPlayerAvatarInfo>& avatars, const Handler<>& onEnd,
        bool isFirst);
    void setAnimSpeed(int speed) { _speed = speed; }

private:
    enum Phase { SHOW_LOGO, SHOW_BLUE, PREPARE_RED, SHOW_RED, SHOW_END };

    void onFrame();
    void prepareBlue();
    void prepareRed();
    void beginPanel(int side, Phase phase);
    void showMember(IntroPanel& panel);
    void showEnd();

    Part<> _logo{this, "logo"};
    Sides<Ref<IntroPanel>> _panels;
    Handler<> _onEnd;
    Phase _phase = SHOW_LOGO;
    int _counter = 0; // frames of the current panel, each counted twice at double speed
    int _revealed = 0;
    int _speed = 1;
};
