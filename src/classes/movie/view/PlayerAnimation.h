// Chooses the animation of a figure, and the way it faces, from its state in the match file.
#pragma once

#include "classes/movie/model/Config.h"

#include <QPointF>

#include <optional>

// Indexes into the moves of a field player, and into those of a goalkeeper.
enum GameAnimation {
    GAME_ANIMATION_CUTMISS,
    GAME_ANIMATION_DASH,
    GAME_ANIMATION_DEFENCE,
    GAME_ANIMATION_DIVEHEAD,
    GAME_ANIMATION_FEINT,
    GAME_ANIMATION_FOUL,
    GAME_ANIMATION_GOALPOSE_BACK,
    GAME_ANIMATION_GOALPOSE_FRONT,
    GAME_ANIMATION_GOALRUN2_BACK,
    GAME_ANIMATION_GOALRUN2_FRONT,
    GAME_ANIMATION_GOALRUN_BACK,
    GAME_ANIMATION_GOALRUN_FRONT,
    GAME_ANIMATION_PASS_FRONT,
    GAME_ANIMATION_PASS_BACK,
    GAME_ANIMATION_RUN,
    GAME_ANIMATION_SHOOT,
    GAME_ANIMATION_STAND,
    GAME_ANIMATION_TACKLE_BACK,
    GAME_ANIMATION_TACKLE_FRONT,
    GAME_ANIMATION_TRAP,
    GAME_ANIMATION_VOLLEY_FRONT,
    GAME_ANIMATION_WALK,
    GAME_ANIMATION_THROWIN_BACK,
    GAME_ANIMATION_THROWIN_FRONT,
    GAME_ANIMATION_KEEP_BACK,
    GAME_ANIMATION_KEEP_FRONT,
    GAME_ANIMATION_GOALPOSE2_FRONT,
    GAME_ANIMATION_GOALPOSE2_BACK,
    GAME_ANIMATION_OVERHEAD,
    GAME_ANIMATION_STOP_R,
    GAME_ANIMATION_STOP_L,
    GAME_ANIMATION_STOP_BACK,
    GAME_ANIMATION_STOP_FRONT,

    GAME_ANIMATION_GK_CATCH = 0,
    GAME_ANIMATION_GK_DIVE_OKU,   // away from the viewer
    GAME_ANIMATION_GK_DIVE_TEMAE, // towards the viewer
    GAME_ANIMATION_GK_KICK,
    GAME_ANIMATION_GK_RUN,
    GAME_ANIMATION_GK_STAND,
    GAME_ANIMATION_GK_STEP,
    GAME_ANIMATION_GK_THROW,
    GAME_ANIMATION_GK_DOWN,
};

// The values are a clip's horizontal scale.
enum Facing { FacingRight = -1, FacingLeft = 1 };

// One figure in one game frame.
struct PlayerMoment {
    Facing toBall() const { return place.x() < ballX ? FacingRight : FacingLeft; }
    Facing toMove() const { return step.x() > 0 ? FacingRight : FacingLeft; }

    Config::PlayerState state;
    Facing attack; // the direction in which its team attacks
    QPointF place;
    QPointF step; // since the last frame that was drawn
    double ballX;
    double ballVelocityY;
};

struct AnimationChoice {
    GameAnimation animation;
    Facing facing;
    bool heldStill = false;

    friend bool operator==(const AnimationChoice&, const AnimationChoice&) = default;
};

// None if the figure keeps its animation.
std::optional<AnimationChoice> getPlayerAnimType(const PlayerMoment& moment);
std::optional<AnimationChoice> getGKAnimType(const PlayerMoment& moment);
