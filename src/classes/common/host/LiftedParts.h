// Lifts parts over everything for a while, such as a signboard over the menu bar, or the menu bar over a dialog. They
// keep their positions on the stage, and return to their parents at the latest when the screen is removed.
//
//     LiftedParts _lifted{this};
//
//     _lifted.lift(_signboard);
//     _lifted.close();
#pragma once

#include "social/Screen.h"

class LiftedParts : public Screen::Outpost {
public:
    explicit LiftedParts(Screen* screen) : Outpost(screen) {}

    void lift(DisplayObject* part); // a second call lifts it to the very top
    void close() override;          // puts all parts back; one that had no parent is taken off the display

private:
    struct Origin {
        Ref<DisplayObject> part;
        Weak<Container> parent;
        int index;
        QPointF position;
    };

    std::vector<Origin> _origins;
};
