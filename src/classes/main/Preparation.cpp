#include "classes/main/Preparation.h"

#include "runtime/Library.h"

#include <numeric>

constexpr Seconds longestWait = 5s; // for an answer

Preparation::Preparation(Container* display, std::vector<int> groups, LoadChain::Load load, Handler<> onComplete)
    : _display(display),
      _groups(std::move(groups)),
      _load(std::move(load)),
      _onComplete(std::move(onComplete))
{
}

void Preparation::start()
{
    const int count = std::reduce(_groups.begin(), _groups.end());
    loadInTurn(count, {this, &Preparation::loadOne}, {.onCompleteAll = {this, &Preparation::goOn}});
}

Preparation::Place Preparation::placeOf(int thing) const
{
    Place place{0, thing};
    while (place.group + 1 < std::ssize(_groups) && place.index >= _groups[size_t(place.group)])
        place.index -= _groups[size_t(place.group++)];
    return place;
}

void Preparation::loadOne(int i, const Handler<>& next)
{
    _load(i, {this, [=, this] { onLoaded(next); }});
    if (_loaded > i || !_onComplete)
        return;
    waitAnew();
    if (!_progress) {
        _progress = create<AvatarLoading>();
        _display->addChild(_progress);
        showProgress();
    }
}

void Preparation::onLoaded(const Handler<>& next)
{
    ++_loaded;
    _share = 0;
    if (placeOf(_loaded).index > 0) // the progress enters a new group only when its first thing loads
        showProgress();
    next();
}

void Preparation::showPart(double share)
{
    if (std::exchange(_share, share) == share || !_onComplete)
        return;
    waitAnew();
    showProgress();
}

void Preparation::waitAnew()
{
    if (_patience)
        _patience->stop();
    _patience = after(longestWait, {this, &Preparation::goOn});
}

void Preparation::showProgress()
{
    if (!_progress)
        return;
    const auto [group, index] = placeOf(_loaded);
    const double size = _groups[size_t(group)];
    _progress->show(100 * (group * size + index + _share) / (size * double(_groups.size())));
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
