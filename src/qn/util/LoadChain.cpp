#include "qn/util/LoadChain.h"

#include <QSet>

#include <algorithm>

// Longer than a frame: timers that are due within the same frame all run before it is drawn.
static constexpr Seconds beyondFrame = untilNextFrame + 1us;

LoadChain::LoadChain(int count, Load load, LoadOrder order)
    : _count(count),
      _load(std::move(load)),
      _order(std::move(order))
{
}

// A load that ends within its own call returns to this loop instead of recursing, so that the stack stays small however
// long the chain is.
void LoadChain::run()
{
    if (std::exchange(_running, true))
        return;
    while (!_waiting) {
        _waiting = true;
        if (_index < _count)
            _load(_index, {this, [self = Ref(this)] { self->onLoaded(); }});
        else
            _order.onCompleteAll();
    }
    _running = false;
}

void LoadChain::onLoaded()
{
    ++_index;
    const bool pauses = _order.pause > 0s && _index < _count && (_index + 1) % _order.pauseEvery == 0;
    if (pauses)
        after(std::max(_order.pause, beyondFrame), {this, [self = Ref(this)] { self->goOn(); }});
    else
        goOn();
}

void LoadChain::goOn()
{
    _waiting = false;
    run();
}

Ref<LoadChain> loadInTurn(int count, LoadChain::Load load, LoadOrder order)
{
    Ref<LoadChain> chain = make<LoadChain>(count, std::move(load), std::move(order));
    chain->run();
    return chain;
}

Ref<LoadChain> loadInTurn(Object* screen, std::vector<PictureToLoad> pictures, LoadOrder order)
{
    const int count = int(pictures.size());
    const auto failed = std::make_shared<QSet<QString>>(); // paths: another try would wait for the whole timeout again
    const auto load = [screen, failed, pictures = std::move(pictures)](int i, const Handler<>& next) {
        const PictureToLoad& item = pictures[size_t(i)];
        if (!item.picture)
            return next();
        const auto onLoaded = [next, failed, item](LoaderUtil* picture) {
            if (!picture->hasPicture())
                failed->insert(item.path);
            item.onComplete(picture);
            next();
        };
        item.picture->loadurl(item.baseUrl, failed->contains(item.path) ? QString() : item.path, {screen, onLoaded});
    };
    return loadInTurn(count, {screen, load}, std::move(order));
}
