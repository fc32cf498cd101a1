// The page of a player's card with the fifteen statuses, raised by the equipment. Only the user's own card shows high
// values as numbers.
#pragma once

#include "social/Screen.h"

class GroundCharacterDetailStatus : public Screen {
public:
    void init(const Value& player, bool own, Handler<> onReturn);

private:
    Part<ButtonMotion> _returnBtn{this, "returnBtn"};
};
