#include "classes/movie/view/PlayerAnimation.h"

#include <algorithm>
#include <cmath>

using namespace Config;

namespace {

using Choice = AnimationChoice;

constexpr double shortestWalk = 0.1; // in one frame, along either axis
constexpr double shortestRun = 1;

Choice byMovement(const PlayerMoment& moment, GameAnimation stand, GameAnimation walk, GameAnimation run)
{
    const double length = std::max(std::abs(moment.step.x()), std::abs(moment.step.y()));
    if (length < shortestWalk)
        return {stand, moment.toBall()};
    return {length < shortestRun ? walk : run, moment.toMove()};
}

} // namespace

std::optional<AnimationChoice> getPlayerAnimType(const PlayerMoment& moment)
{
    const bool down = moment.step.y() > 0;
    const GameAnimation pass = moment.ballVelocityY > 0 ? GAME_ANIMATION_PASS_FRONT : GAME_ANIMATION_PASS_BACK;
    const GameAnimation throwIn
        = moment.place.y() > FIELD_HEIGHT_HALF ? GAME_ANIMATION_THROWIN_FRONT : GAME_ANIMATION_THROWIN_BACK;
    switch (moment.state) {
    case REQUEST_PLAYER_STATE_NORMAL:
    case REQUEST_PLAYER_STATE_DUMMY:
    case REQUEST_PLAYER_STATE_LAZY:
    case REQUEST_PLAYER_STATE_WAIT: return Choice{GAME_ANIMATION_STAND, moment.toBall()};
    case REQUEST_PLAYER_STATE_NUMB: return Choice{GAME_ANIMATION_STAND, moment.toMove()};
    case REQUEST_PLAYER_STATE_DRIBBLE:
    case REQUEST_PLAYER_STATE_PASSRECEIVE:
    case REQUEST_PLAYER_STATE_RUN:
        return byMovement(moment, GAME_ANIMATION_STAND, GAME_ANIMATION_WALK, GAME_ANIMATION_RUN);
    case REQUEST_PLAYER_STATE_TRAP:
    case REQUEST_PLAYER_STATE_PICKUP: return Choice{GAME_ANIMATION_RUN, moment.toMove()};
    case REQUEST_PLAYER_STATE_SHOOT:
    case REQUEST_PLAYER_STATE_GROUNDER: return Choice{GAME_ANIMATION_SHOOT, moment.attack};
    case REQUEST_PLAYER_STATE_PKKICK: return Choice{GAME_ANIMATION_SHOOT, moment.toMove()};
    case REQUEST_PLAYER_STATE_DIVEHEAD: return Choice{GAME_ANIMATION_DIVEHEAD, moment.attack};
    case REQUEST_PLAYER_STATE_BICYCLE: return Choice{GAME_ANIMATION_OVERHEAD, moment.attack};
    case REQUEST_PLAYER_STATE_VOLLEY: return Choice{GAME_ANIMATION_VOLLEY_FRONT, moment.attack};
    case REQUEST_PLAYER_STATE_KEEP:
        return Choice{down ? GAME_ANIMATION_KEEP_FRONT : GAME_ANIMATION_KEEP_BACK, moment.toBall()};
    case REQUEST_PLAYER_STATE_PASS:
    case REQUEST_PLAYER_STATE_PASSSIDE:
    case REQUEST_PLAYER_STATE_PASSTHROUGH:
    case REQUEST_PLAYER_STATE_CENTALING:
    case REQUEST_PLAYER_STATE_CLEAR: return Choice{pass, moment.toBall()};
    case REQUEST_PLAYER_STATE_CORNERKICK:
    case REQUEST_PLAYER_STATE_FREEKICK: return Choice{pass, moment.toMove()};
    case REQUEST_PLAYER_STATE_MARK: return Choice{GAME_ANIMATION_DEFENCE, moment.toBall()};
    case REQUEST_PLAYER_STATE_TACKLE:
        return Choice{down ? GAME_ANIMATION_TACKLE_FRONT : GAME_ANIMATION_TACKLE_BACK, moment.toMove()};
    case REQUEST_PLAYER_STATE_CUT: return Choice{GAME_ANIMATION_CUTMISS, moment.toMove()};
    case REQUEST_PLAYER_STATE_RUNTHROWIN: return Choice{throwIn, moment.toMove(), true};
    case REQUEST_PLAYER_STATE_THROWIN: return Choice{throwIn, moment.toMove()};
    case REQUEST_PLAYER_STATE_FOUL: return Choice{GAME_ANIMATION_FOUL, moment.toBall()};
    case REQUEST_PLAYER_STATE_COMPETE: return Choice{GAME_ANIMATION_TRAP, moment.toBall()};
    case REQUEST_PLAYER_STATE_STOP_R: return Choice{GAME_ANIMATION_STOP_R, moment.toMove()};
    case REQUEST_PLAYER_STATE_STOP_L: return Choice{GAME_ANIMATION_STOP_L, moment.toMove()};
    case REQUEST_PLAYER_STATE_GOAL1:
        return Choice{down ? GAME_ANIMATION_GOALPOSE_FRONT : GAME_ANIMATION_GOALPOSE_BACK, moment.toMove()};
    case REQUEST_PLAYER_STATE_GOAL2:
        return Choice{down ? GAME_ANIMATION_GOALPOSE2_FRONT : GAME_ANIMATION_GOALPOSE2_BACK, moment.toMove()};
    case REQUEST_PLAYER_STATE_GOALRUN1:
        return Choice{down ? GAME_ANIMATION_GOALRUN_FRONT : GAME_ANIMATION_GOALRUN_BACK, moment.toMove()};
    case REQUEST_PLAYER_STATE_GOALRUN2:
        return Choice{down ? GAME_ANIMATION_GOALRUN2_FRONT : GAME_ANIMATION_GOALRUN2_BACK, moment.toMove()};
    case REQUEST_PLAYER_STATE_POSE: return std::nullopt;
    default: return Choice{GAME_ANIMATION_TRAP, moment.toMove()};
    }
}

std::optional<AnimationChoice> getGKAnimType(const PlayerMoment& moment)
{
    switch (moment.state) {
    case REQUEST_PLAYER_STATE_DRIBBLE:
    case REQUEST_PLAYER_STATE_RUN:
    case REQUEST_GK_STATE_RUN:
        return byMovement(moment, GAME_ANIMATION_GK_STAND, GAME_ANIMATION_GK_STEP, GAME_ANIMATION_GK_RUN);
    case REQUEST_PLAYER_STATE_SHOOT:
    case REQUEST_PLAYER_STATE_CORNERKICK:
    case REQUEST_PLAYER_STATE_FREEKICK:
    case REQUEST_PLAYER_STATE_PKKICK: return Choice{GAME_ANIMATION_GK_KICK, moment.toMove()};
    case REQUEST_PLAYER_STATE_PASS:
    case REQUEST_GK_STATE_KICK:
    case REQUEST_GK_STATE_GOALKICK:
    case REQUEST_GK_STATE_PKKICK:
    case REQUEST_GK_STATE_PASS: return Choice{GAME_ANIMATION_GK_KICK, moment.attack};
    case REQUEST_GK_STATE_DEFENSE: return Choice{GAME_ANIMATION_GK_STEP, moment.toBall()};
    case REQUEST_GK_STATE_POST:
    case REQUEST_GK_STATE_FLICK:
        return Choice{moment.step.y() < 0 ? GAME_ANIMATION_GK_DIVE_OKU : GAME_ANIMATION_GK_DIVE_TEMAE, moment.toMove()};
    case REQUEST_GK_STATE_GOALED:
        return Choice{moment.step.y() > 0 ? GAME_ANIMATION_GK_DIVE_TEMAE : GAME_ANIMATION_GK_DIVE_OKU, moment.toMove()};
    case REQUEST_GK_STATE_CATCH: return Choice{GAME_ANIMATION_GK_CATCH, moment.toMove()};
    case REQUEST_GK_STATE_WAIT: return Choice{GAME_ANIMATION_GK_STAND, moment.attack};
    case REQUEST_GK_STATE_THROW: return Choice{GAME_ANIMATION_GK_THROW, moment.toBall()};
    case REQUEST_GK_STATE_DOWN: return Choice{GAME_ANIMATION_GK_DOWN, moment.toMove()};
    case REQUEST_PLAYER_STATE_POSE: return std::nullopt;
    default: return Choice{GAME_ANIMATION_GK_STAND, moment.toBall()};
    }
}
