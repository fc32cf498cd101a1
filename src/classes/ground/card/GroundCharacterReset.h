// The page of a default player's card that offers to reset the player to the initial state, for a ticket.
#pragma once

#include "social/Screen.h"

class GroundCharacterReset : public Screen {
public:
    void init(Handler<> onReset, const Handler<>& onReturn);

private:
    Part<> _ticketsMc{this, "ticketsMc"};
    Part<TextField> _countTxt{this, "ticketsMc.countTxt"};
    Part<ButtonMotion> _resetBtn{this, "resetBtn"};
    Part<ButtonMotion> _cancelBtn{this, "cancelBtn"};
    Part<ButtonMotion> _returnBtn{this, "returnBtn"};
};
