#include "classes/movie/view/Player.h"

#include "runtime/Library.h"
#include "runtime/Tween.h"

static const SymbolClass<Player> symbol("PlayerMC");

constexpr QColor usersColor(0xff, 0xd0, 0x2e);
constexpr QSizeF nameRoom(100, 26);
constexpr double tinySize = 0.7; // below it, names would overlap

void Player::init(int team, int slot, const SharedKit& kit)
{
    _team = team;
    _slot = slot;
    _kit = kit;
}

void Player::setPlayer(qint64 iid, const MovieTeamPlayerAvatarInfo::Colors& colors, bool isUsers)
{
    _iid = iid;
    _look = lookOf(isUsers ? 0 : number(), colors.hair, colors.skin);
    _clips.clear();
    _shown = nullptr;
    clipOf(_slot == 0 ? GAME_ANIMATION_GK_RUN : GAME_ANIMATION_RUN); // every player's first move, made in advance
    _nameTxt->setColor(isUsers ? usersColor : Qt::white);
    _usersMark->setVisible(isUsers);
    showName();
}

void Player::setSize(double size)
{
    _isTiny = size < tinySize;
    _tag->setScale(1 / std::min(size, 1.0));
    showName();
}

void Player::setOnBall(bool onBall)
{
    _isOnBall = onBall;
    showName();
}

void Player::makeWayFor(const Player* users)
{
    const auto isNear = [this, users] {
        const double scale = users->_tag->scaleX();
        return std::abs(x() - users->x()) < nameRoom.width() * scale * scaleX()
            && std::abs(y() - users->y()) < nameRoom.height() * scale * scaleY();
    };
    _isInTheWay = users && users != this && isNear();
    showName();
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

void Player::showName()
{
    _tag->setVisible(!_isInTheWay && (!_isTiny || _isOnBall || isUsers()));
}

void Player::show(const AnimationChoice& choice)
{
    Clip* const clip = clipOf(choice.animation);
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

// Makes a clip when it is first needed: a match shows only a few of a player's moves.
Clip* Player::clipOf(GameAnimation animation)
{
    Ref<Clip>& clip = _clips[animation];
    if (!clip)
        clip = _kit->makeClip(animation, number(), _look);
    return clip;
}
