// Builds every player once after the login, so that their pictures are cached on the device when a screen needs them.
#pragma once

#include "chara/Avatar.h"
#include "classes/main/Preparation.h"

class AvatarWarmUp : public Object {
public:
    // `onComplete` runs once, when the game can go on. The rest is then loaded in the background, until remove().
    AvatarWarmUp(Container* display, const Value& players, Handler<> onComplete);

    void start() { _preparation->start(); }
    void remove() { _preparation->remove(); }

private:
    void loadAvatar(int i, const Handler<>& next);
    void checkPer() { _preparation->showPart(_avatar->loadedPer()); }
    void onCompleteLoadAvatar(const Handler<>& next);

    const Value _playerAry;
    const Ref<Avatar> _avatar = make<Avatar>();
    const Ref<Preparation> _preparation;
};
