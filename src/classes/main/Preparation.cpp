#include "classes/main/Preparation.h"

#include "runtime/Library.h"

namespace {

constexpr Seconds longestWait = 5s; // for one thing

} // namespace

Preparation::Preparation(Container* display, int count, LoadChain::Load load, Handler<> onComplete)
    : _display(display),
      _count(count),
      _load(std::move(load)),
      _onComplete(std::move(onComplete))
{
}

void Preparation::start()
{
    loadInTurn(_count, {this, &Preparation::loadOne}, {.onCompleteAll = {this, &Preparation::goOn}});
}

void Preparation::loadOne(int i, const Handler<>& next)
{
    _load(i, {this, [=, this] {
                  ++_loaded;
                  showPart(0);
                  next();
              }});
    if (_loaded > i || !_onComplete)
        return;
    if (_patience)
        _patience->stop();
    _patience = after(longestWait, {this, &Preparation::goOn});
    if (!_progress) {
        _progress = create<AvatarLoading>();
        _display->addChild(_progress);
        showPart(0);
    }
}

void Preparation::showPart(double share)
{
    if (_progress)
        _progress->show(100 * (_loaded + share) / _count);
}

void Preparation::goOn()
{
    const Handler<> onComplete = std::exchange(_onComplete, {});
    if (_progress)
        std::exchange(_progress, nullptr)->finish(onComplete);
    else
        onComplete();
}

void Preparation::remove()
{
    endLife();
    if (_progress)
        _progress->removeFromParent();
    _progress = nullptr;
}
