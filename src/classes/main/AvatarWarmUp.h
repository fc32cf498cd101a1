// Builds every player once after the login, so that the device holds their pictures when a screen wants them.
#pragma once

#include "chara/Avatar.h"
#include "classes/main/Preparation.h"

class AvatarWarmUp : public Object {
public:
    // `onComplete` runs once, when the game can go on. What is missing then is loaded behind it, until remove().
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
