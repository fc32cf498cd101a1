// The menu bar under every scene: the ways to the main scenes, back, and home. Each scene lays it out on entry.
//
//     info.menu->layOut({.groundX = 260});
#pragma once

#include "button/ButtonMotion.h"
#include "chara/Avatar.h"

#include <optional>

// What the bar shows. With nothing, it is hidden.
struct MenuLayout {
    bool home = false; // the ways to the main scenes, and the user's player
    std::optional<double> groundX;
    std::optional<double> returnX;
};

class SoccerMenu : public Clip {
public:
    struct ControlState {
        Ref<Clip> control;
        bool visible;
        double x;
        int frame;
    };
    using State = std::vector<ControlState>;

    void arm();

    void layOut(const MenuLayout& layout);
    State state();
    void restore(const State& state);

    // Puts the user's own player into the bar, in place of the one before.
    void showAvatar(const Value& player, Handler<Avatar*> onComplete = {});
    void removeAvatar();

    Part<ButtonMotion> returnBtn{this, "returnBtn"};
    Part<ButtonMotion> groundBtn{this, "groundBtn"}; // frame 2: alone; frame 3: it leads back to a scene that waits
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
