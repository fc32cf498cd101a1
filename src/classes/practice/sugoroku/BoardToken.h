// A piece on the practice board: a player on a stand, who hops from square to square.
#pragma once

#include "chara/Avatar.h"

class BoardToken : public Clip {
public:
    void init(const Value& player, int startPlace, QPointF point);
    void takeAvatarBack(); // from a duel

    void hopTo(int nextPlace, QPointF point);
    bool advance(double speed); // by one frame; true when it has landed in it

    int place() const { return _place; }

    const Ref<Avatar> avatar = make<Avatar>();

private:
    void carryAvatar(QPointF offset);

    Part<> _main{this, "main"}; // what leaves the ground

    int _place = 0;
    std::optional<QPointF> _target;
    double _distanceX = 0; // of the whole hop
};
