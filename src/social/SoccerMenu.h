// The menu bar under every scene: the ways to the main scenes, back, and home. Each scene sets on entry which of its
// buttons show and where the ground button stands.
#pragma once

#include "button/ButtonMotion.h"
#include "chara/Avatar.h"

class SoccerMenu : public Clip {
public:
    void arm();

    // Puts the user's own player into the bar, in place of the one before.
    void showAvatar(const Value& player, Handler<Avatar*> onComplete = {});
    void removeAvatar();

    Part<ButtonMotion> returnBtn{this, "returnBtn"};
    Part<ButtonMotion> groundBtn{this, "groundBtn"}; // frame 1: home, frame 2: back from another club
    Part<ButtonMotion> practiceBtn{this, "practiceBtn"};
    Part<ButtonMotion> gameBtn{this, "gameBtn"};
    Part<ButtonMotion> cityBtn{this, "cityBtn"};
    Part<ButtonMotion> cupBtn{this, "cupBtn"};
    Part<ButtonMotion> charaChangeBtn{this, "charaChangeBtn"};
    Part<> charaBox{this, "charaBox"}; // the user's own avatar
    Part<> box{this, "box"};

private:
    void onTapGroundBtn();

    Ref<Avatar> _avatar;
};
