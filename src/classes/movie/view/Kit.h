// The loops of the one figure, in the colours that a character module names. Players of one kit and one skin share its
// pictures.
//
//     Kit kit("red"); // or "gk_yellow", which is a goalkeeper's
//     const Ref<Clip> run = kit.makeClip(GAME_ANIMATION_RUN, slot, lookOf(slot, Qt::black, {}));
//     run->play();
#pragma once

#include "classes/movie/view/PlayerAnimation.h"
#include "runtime/Clip.h"
#include "runtime/Drawing.h"

#include <map>
#include <span>

// Places in the lists of the drawing.
struct FigureLook {
    int hair = 0;
    int skin = 0;
};

// The nearest to these colours. Where several are near, or a colour isn't valid, players of different numbers differ.
FigureLook lookOf(int number, const QColor& hair, const QColor& skin);

class Kit {
public:
    explicit Kit(const QString& name);

    Ref<Clip> makeClip(GameAnimation animation, int number, const FigureLook& look); // stopped

private:
    const std::shared_ptr<const Symbol>& moveOf(GameAnimation animation, int skin);

    const std::span<const char* const> _names; // of the moves
    const Art::Colors _colors;
    std::map<std::pair<GameAnimation, int>, std::shared_ptr<const Symbol>> _moves; // by move and skin
};

using SharedKit = std::shared_ptr<Kit>; // between a team, and both halves
