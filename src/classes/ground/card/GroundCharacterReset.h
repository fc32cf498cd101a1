// The page of a default player's card that offers to put the player back, for a ticket, as it was at first.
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
