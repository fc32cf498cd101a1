// Shows a player's figure, on a podium or without one. The old figure stays until the new one is complete.
//
// On a podium, it can step back to make room for a list.
#pragma once

#include "chara/Avatar.h"

class MakerPreview : public Clip {
public:
    void show(const Value& look, Handler<> onComplete = {}); // may call back before it returns; the last look wins
    void showOff(const Value& look) { show(look, {this, &MakerPreview::cheer}); }
    void cheer();
    void stepBack(bool back);

private:
    void onCompleteAvatar(const Handler<>& onComplete);

    Part<> _box{this, "box"};
    Part<> _sparkle{this, "sparkle"};
    Ref<Avatar> _shown = make<Avatar>();
    Ref<Avatar> _coming = make<Avatar>();
    bool _isBack = false;
};
