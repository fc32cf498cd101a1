#include "classes/main/AvatarWarmUp.h"

AvatarWarmUp::AvatarWarmUp(Container* display, const Value& players, Handler<> onComplete)
    : _playerAry(players.packed()),
      _preparation(make<Preparation>(display, std::vector{players.size()},
          LoadChain::Load{this, &AvatarWarmUp::loadAvatar}, std::move(onComplete)))
{
}

void AvatarWarmUp::loadAvatar(int i, const Handler<>& next)
{
    _avatar->on(Event::Frame, {this, &AvatarWarmUp::checkPer});
    _avatar->init({this, [=, this] { onCompleteLoadAvatar(next); }}, _playerAry[i]);
}

void AvatarWarmUp::onCompleteLoadAvatar(const Handler<>& next)
{
    _avatar->off(Event::Frame);
    _avatar->remove();
    next();
}
