// The loops of the one figure, in the colours that a character module names. Players of one kit and one skin share its
// pictures.
//
//     Kit kit = Kit::ofPlayers("red");
//     const std::vector<Ref<Clip>> clips = kit.makeClips(slot, lookOf(slot, Qt::black, {}));
//     clips[GAME_ANIMATION_RUN]->play();
#pragma once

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
    static Kit ofPlayers(const QString& color);
    static Kit ofKeeper(const QString& color);

    // Stopped, in the order of GameAnimation.
    std::vector<Ref<Clip>> makeClips(int number, const FigureLook& look);

private:
    using Moves = std::vector<std::shared_ptr<const Symbol>>;

    Kit(const QString& color, std::span<const char* const> moves);
    const Moves& movesOf(int skin);

    const std::span<const char* const> _names;
    const Art::Colors _colors;
    std::map<int, Moves> _moves; // by skin
};

using SharedKit = std::shared_ptr<Kit>; // between a team, and both halves
