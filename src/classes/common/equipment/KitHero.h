// Shows whose equipment is edited in the kit room: the user's player, on a podium.
//
//     <use href="../Families/slots.svg#KitHero" x="172" y="504"/>
//
// It needs a place in the drawing, and no code. If the selected character is another player, whose look is unknown, it
// shows a kit.
#pragma once

#include "runtime/Clip.h"

class KitHero : public Clip {
private:
    void enterDisplay() override;

    Part<> _own{this, "own"};
    Part<> _kit{this, "kit"};
};
