// A player's bust, for lists and boards that show many: about 170 wide and 195 high.
//
//     _avatars[i]->setScale(0.23);
//     _avatars[i]->init({this, next}, _players[i]);
//
// It is one still picture, sharp up to scale 0.55. Where a player appears again, a copy costs nothing:
//
//     const Ref<Picture> copy = _avatars[i]->getBitmap(0.55);
#pragma once

#include "chara/AvatarParts.h"

class AvatarMini : public Container {
public:
    // The callback may come before this returns. The next init() and remove() cancel it.
    void init(Handler<AvatarMini*> onCompleteLoadAll, const Value& playerData);
    void remove();

    // A picture of the bust at this scale, at the same position in its holder. Empty before the bust is built.
    Ref<Picture> getBitmap(double scale) const;

    Ref<Clip> mini; // null until the bust is built; its part "main" holds the figure, with its corner at (0, 0)

private:
    Ref<Picture> drawFigure() const;
    void onCompleteParts(const Handler<AvatarMini*>& onCompleteLoadAll);

    const Ref<AvatarParts> _parts = make<AvatarParts>();
    Ref<Picture> _figure;
};
