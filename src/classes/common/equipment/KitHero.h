// Whose equipment is changed in the kit room: the user's player, on a podium.
//
//     <use href="../Families/slots.svg#KitHero" x="172" y="504"/>
//
// It needs nothing but its place in the drawing. A kit stands for a selected character whose look is not known there.
#pragma once

#include "runtime/Clip.h"

class KitHero : public Clip {
private:
    void enterDisplay() override;

    Part<> _own{this, "own"};
    Part<> _kit{this, "kit"};
};
