// The animations of a match's figure, in the colours of a kit. Players with the same kit and skin share the pictures.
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

// Indexes into the colour lists of the drawing.
struct FigureLook {
    int hair = 0;
    int skin = 0;
};

// The look nearest to these colours. If several hair colours are near, or `hair` is invalid, the player's number
// chooses one.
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

using SharedKit = std::shared_ptr<Kit>; // shared by the players of a team, in both halves
