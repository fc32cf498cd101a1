// The loops of the one figure, in the colours that a character module names. Players of one kit share its pictures.
//
//     const Kit kit = Kit::ofPlayers("red");
//     const std::vector<Ref<Clip>> clips = kit.makeClips(slot);
//     clips[GAME_ANIMATION_RUN]->play();
#pragma once

#include "runtime/Clip.h"

#include <span>

class Kit {
public:
    static Kit ofPlayers(const QString& color);
    static Kit ofKeeper(const QString& color);

    // Stopped, in the order of GameAnimation. Figures of different numbers have different hair, as far as it goes.
    std::vector<Ref<Clip>> makeClips(int number) const;

private:
    Kit(const QString& color, std::span<const char* const> moves);

    std::vector<std::shared_ptr<const Symbol>> _moves;
};
