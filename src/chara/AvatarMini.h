// A player's bust, for lists and boards that show many: about 170 wide and 195 high.
//
//     _avatars[i]->setScale(0.23);
//     _avatars[i]->init({this, next}, _players[i]);
#pragma once

#include "chara/AvatarParts.h"

class AvatarMini : public Container {
public:
    // The callback may come before this returns. The next init() and remove() cancel it.
    void init(Handler<AvatarMini*> onCompleteLoadAll, const Value& playerData);
    void remove();

    Ref<Clip> mini; // the bust, once it is built; its part "main" is the figure alone

private:
    void onCompleteParts(const Handler<AvatarMini*>& onCompleteLoadAll);

    const Ref<AvatarParts> _parts = make<AvatarParts>();
};
