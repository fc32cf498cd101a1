#include "classes/practice/sugoroku/BoardToken.h"

#include "runtime/Library.h"

#include <cmath>

static const SymbolClass<BoardToken> symbol("BoardToken");

constexpr double avatarScale = 0.5;
constexpr QPointF avatarAtFirst(-43, -145);
constexpr QPointF avatarAfterDuel(-43, -140);
constexpr double landingReach = 1.5; // frames of its speed

void BoardToken::init(const Value& player, int startPlace, QPointF point)
{
    _place = startPlace;
    setPosition(point.x(), point.y());
    carryAvatar(avatarAtFirst);
    avatar->init({this, [](Avatar* built) { built->convertBitmap(); }}, player);
}

void BoardToken::takeAvatarBack()
{
    carryAvatar(avatarAfterDuel);
    avatar->executeStand();
    avatar->changeFace(0);
}

void BoardToken::carryAvatar(QPointF offset)
{
    _main->addChild(avatar);
    avatar->setScale(avatarScale);
    avatar->setPosition(offset.x(), offset.y());
}

void BoardToken::hopTo(int nextPlace, QPointF point)
{
    _place = nextPlace;
    _target = point;
    _distanceX = std::abs(point.x() - x());
    setScaleX(point.x() > x() ? -1 : 1); // it is drawn looking left

    const Ref<Clip> puff = create("SandCroudEffect");
    puff->setScale(0.5);
    puff->setPosition(x(), y());
    parent()->addChildAt(puff, parent()->childIndex(this) + (y() > point.y() ? 1 : 0));
}

bool BoardToken::advance(double speed)
{
    if (!_target)
        return false;
    const double angle = std::atan2(_target->y() - y(), _target->x() - x());
    setPosition(x() + speed * std::cos(angle), y() + speed * std::sin(angle));
    const double beyond = x() - _target->x();
    _main->setY(_main->y() + (std::abs(beyond) > _distanceX / 2 ? -speed : speed));
    if (std::abs(std::floor(beyond + 0.5)) >= landingReach * speed)
        return false;
    setPosition(_target->x(), _target->y());
    _main->setY(0);
    _target.reset();
    return true;
}
