#include "classes/movie/view/Player.h"

#include "runtime/Library.h"
#include "runtime/Tween.h"

static const SymbolClass<Player> symbol("PlayerMC");

void Player::init(int team, int slot, const Kit& kit)
{
    _team = team;
    _slot = slot;
    _clips = kit.makeClips(team * Config::PLAYER_NUM + slot);
}

void Player::updatePosition(const PlayInfo& play)
{
    const auto [state, place] = play.players[size_t(_team)][size_t(_slot)];
    const Facing attack = _team == Config::TEAM_IDX_BLUE ? FacingRight : FacingLeft;
    const PlayerMoment moment{state, attack, place, place - QPointF(x(), y()), play.ball.x(), play.ballVelocity.y()};
    if (const std::optional<AnimationChoice> choice = _slot == 0 ? getGKAnimType(moment) : getPlayerAnimType(moment))
        show(*choice);
    setPosition(place.x(), place.y());
}

void Player::popUp(const QString& symbol)
{
    const Ref<Clip> mark = create(symbol);
    mark->setScale(0);
    _popUpBase->addChild(mark);
    tween(mark, 1.5s, {.scale = 1, .ease = Ease::ElasticOut}, {this, [=] { mark->removeFromParent(); }});
}

void Player::show(const AnimationChoice& choice)
{
    Clip* const clip = _clips[choice.animation];
    clip->setScaleX(choice.facing);
    if (clip == _shown && choice.heldStill)
        clip->stop();
    else
        clip->play();
    if (std::exchange(_shown, clip) == clip)
        return;
    _figure->removeChildren();
    _figure->addChild(clip);
}
