// Parts that a screen lays over everything for a while, as a signboard over the menu bar, or the menu bar over a
// dialog. They stay where they were seen, and are back in their places at the latest when the screen is removed.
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

    void lift(DisplayObject* part); // again: to the very top
    void close() override;          // puts them all back; what lay nowhere goes off the display

private:
    struct Origin {
        Ref<DisplayObject> part;
        Weak<Container> parent;
        int index;
        QPointF position;
    };

    std::vector<Origin> _origins;
};
