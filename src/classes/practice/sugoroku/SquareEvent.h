// The event on a square of the practice board. For each stop the board creates the symbol that belongs to the square's
// kind (`PracticeStatusUp`, `PracticeCardMovie`, `PracticeDiceMovie`, `PracticeGiftMovie`, `PracticeMoneySlot`,
// `PracticeStadiumZenySlot`), adds it to its event layer, and removes it when it has called `onReturn`.
//
//     void PracticeStatusUp::init(const SquareStop& stop) { _stop = stop; … }
//     void PracticeStatusUp::onCompleteStatusUp() { _stop.onReturn(0); }
//
// An event adds its gains to PracticeConfig. Only status points and rolls go through the board. All but the duel wait
// for a tap first: see TapEvent.h.
#pragma once

#include "social/Screen.h"

struct SquareStop {
    Value info;            // the board's reply, with `card`, `gift` and `money`
    Handler<int> onReturn; // takes the rolls that were won

    // For a duel only.
    QString kindBase; // "sta_pass"
    QString kind;     // the status that it raises: "pass"
    bool coach = false;
    DisplayObject* statusMc = nullptr; // its panel, 92 x 112 from the upper left corner, above the event layer
    Handler<> onFalse, onTrue;         // hide and show the field
    Handler<const QString&, int, const Handler<>&> onExecuteStatusUp; // counts the gain in, then calls back
};

class SquareEvent : public Screen {
public:
    virtual void init(const SquareStop& stop) = 0;
};
