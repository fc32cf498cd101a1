// One player's round through a drill. The drawing moves the player and the ball; the poses are changed here.
#pragma once

#include "chara/Avatar.h"

class DrillClip : public Clip {
public:
    DrillClip();

    void load(const Value& player, Handler<> onComplete); // may call back before it returns
    double depth() const { return _box->y(); }

protected:
    void poseAt(int frame, void (Avatar::*pose)());

private:
    void onCompleteAvatar(const Handler<>& onComplete);

    Part<> _box{this, "box"};
    const Ref<Avatar> _avatar = make<Avatar>();
};
