// A token on the practice board: a player's avatar on a stand, which hops from square to square.
#pragma once

#include "chara/Avatar.h"

class BoardToken : public Clip {
public:
    void init(const Value& player, int startPlace, QPointF point);
    void takeAvatarBack(); // from a duel

    void hopTo(int nextPlace, QPointF point);
    bool advance(double speed); // by one frame; true if the token lands in it

    int place() const { return _place; }

    const Ref<Avatar> avatar = make<Avatar>();

private:
    void carryAvatar(QPointF offset);

    Part<> _main{this, "main"}; // the part that leaves the ground

    int _place = 0;
    std::optional<QPointF> _target;
    double _distanceX = 0; // of the whole hop
};
