// The menu bar of every scene: buttons to the main scenes, back and home. Each scene lays it out when it is entered.
//
//     info.menu->layOut({.groundX = 260});
#pragma once

#include "button/ButtonMotion.h"
#include "chara/Avatar.h"

#include <optional>

// What the bar shows. An empty layout hides it.
struct MenuLayout {
    bool home = false; // the buttons to the main scenes, and the user's player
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

    // Shows the user's own player in the bar, in place of the last one.
    void showAvatar(const Value& player, Handler<Avatar*> onComplete = {});
    void removeAvatar();

    Part<ButtonMotion> returnBtn{this, "returnBtn"};
    Part<ButtonMotion> groundBtn{this, "groundBtn"}; // frame 2: leads home; frame 3: returns to the parked scene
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
