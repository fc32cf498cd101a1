#include "qn/ui/SwipePager.h"

#include <algorithm>
#include <cmath>

constexpr Seconds slideTime = 0.5s;
constexpr Seconds springBackTime = 0.2s;
constexpr double wheelWay = 60;    // less than a notch of a mouse wheel, and a good part of a swipe on a touchpad
constexpr Seconds restTime = 0.3s; // before the next page is prepared

SwipePager::SwipePager(const Clip* clip, TextField* pageTxt)
    : SwipePager(&clip->part("box"), &clip->part("leftBtn"), &clip->part("rightBtn"), pageTxt)
{
    _emptyMark = clip->find<DisplayObject>("emptyMark");
}

SwipePager::SwipePager(Container* box, DisplayObject* leftBtn, DisplayObject* rightBtn, TextField* pageTxt)
    : _box(box),
      _leftBtn(leftBtn),
      _rightBtn(rightBtn),
      _pageTxt(pageTxt)
{
}

void SwipePager::init(const PagerSetup& setup)
{
    remove();
    _setup = setup;
    _pages.resize(size_t((setup.count + setup.perPage - 1) / setup.perPage));
    _page = std::clamp(setup.page, 0, std::max(pageAll() - 1, 0));
    showArrows(_page > 0, _page < pageAll() - 1);
    if (_emptyMark)
        _emptyMark->setVisible(_pages.empty());
    if (_pages.empty())
        return;
    showNumber();
    _touchArea->cover({});
    _box->addChildAt(_touchArea, 0);
    _box->addChild(makePage(_page));
    _box->on(Event::Press, {this, &SwipePager::onSwip});
    _box->on(Event::Wheel, {this, &SwipePager::onWheel});
    if (_leftBtn)
        _leftBtn->on(Event::Tap, {this, &SwipePager::onTapLeft});
    if (_rightBtn)
        _rightBtn->on(Event::Tap, {this, &SwipePager::onTapRight});
    loadCurrentImage();
    after(restTime, {this, &SwipePager::prepareNextPage});
}

void SwipePager::remove()
{
    endLife();
    if (_restX) {
        _box->stopDrag();
        _box->setX(*std::exchange(_restX, std::nullopt));
    }
    for (const Ref<Container>& page : _pages) {
        if (page)
            page->removeFromParent();
    }
    _touchArea->removeFromParent();
    _pages.clear();
    _loading = nullptr;
}

void SwipePager::onSwip(const Event& press)
{
    _pressedAt = press.position.x();
    _restX = _box->x();
    Runtime::instance().stage->on(Event::Release, {this, &SwipePager::onMouseUpStage});
    Runtime::instance().stage->on(Event::Move, {this, &SwipePager::onMove});
    onMove(press);
}

void SwipePager::onMove(const Event& move)
{
    if (std::abs(move.position.x() - _pressedAt) < _setup.firmWay)
        return;
    Runtime::instance().stage->off(Event::Move, {this, &SwipePager::onMove});
    _box->startDrag(QRectF(*_restX - _setup.pullLeft, _box->y(), _setup.pullLeft + _setup.pullRight, 0));
}

void SwipePager::onMouseUpStage(const Event& release)
{
    Runtime::instance().stage->off(Event::Release, {this, &SwipePager::onMouseUpStage});
    Runtime::instance().stage->off(Event::Move, {this, &SwipePager::onMove});
    _box->stopDrag();
    Container* const page = _pages[size_t(_page)];
    const double restX = *std::exchange(_restX, std::nullopt);
    page->setX(page->x() + _box->x() - restX); // where the finger left it
    _box->setX(restX);

    const double way = release.position.x() - _pressedAt;
    if (std::abs(way) > _setup.turningWay)
        turn(way < 0 ? 1 : -1);
    else
        tween(page, springBackTime, {.x = 0});
}

// Turns one page at a time: scrolling down or to the right leads to the next.
void SwipePager::onWheel(const Event& wheel)
{
    if (isTurning())
        return;
    _wheeled += wheel.way.x() + wheel.way.y();
    if (std::abs(_wheeled) >= wheelWay)
        turn(std::exchange(_wheeled, 0) > 0 ? 1 : -1);
}

void SwipePager::turn(int step)
{
    if (_pages.empty())
        return;
    Container* const before = _pages[size_t(_page)];
    if (_page + step < 0 || _page + step >= pageAll())
        return tween(before, slideTime, {.x = 0});
    before->setTouchable(false);
    tween(before, slideTime, {.x = -step * _setup.distance}, {this, [=, this] { onCompleteChangePage(before); }});

    const Block blockBefore = blockOf(_page);
    _page += step;
    Container* const page = makePage(_page);
    page->setTouchable(true);
    page->setX(step * _setup.distance);
    _box->addChild(page);
    tween(page, slideTime, {.x = 0});

    showArrows(false, false);
    showNumber();
    if (blockOf(_page) != blockBefore) {
        unloadPreImage(blockBefore);
        if (_setup.loads.pages > 1)
            loadCurrentImage();
    }
    _setup.onTurn();
}

void SwipePager::onCompleteChangePage(Container* page)
{
    page->removeFromParent();
    if (isTurning())
        return;
    showArrows(_page > 0, _page < pageAll() - 1);
    if (!_loading)
        loadCurrentImage();
    after(restTime, {this, &SwipePager::prepareNextPage});
    _setup.onTurned();
}

// Whether a page is still sliding out; after quick turns there are several.
bool SwipePager::isTurning() const
{
    return std::any_of(_pages.begin(), _pages.end(),
        [&](const Ref<Container>& page) { return page && page != _pages[size_t(_page)] && page->parent(); });
}

DisplayObject* SwipePager::findEntry(int i) const
{
    const size_t page = size_t(i / _setup.perPage);
    return page < _pages.size() && _pages[page] ? _pages[page]->childAt(i % _setup.perPage) : nullptr;
}

Container* SwipePager::makePage(int page)
{
    Ref<Container>& made = _pages[size_t(page)];
    if (!made) {
        made = make<Container>();
        const int first = page * _setup.perPage;
        for (int i = first; i < std::min(first + _setup.perPage, _setup.count); ++i)
            _setup.onMake(i, made);
        _touchArea->cover(_touchArea->bounds() | made->bounds());
    }
    return made;
}

// Makes and draws the next page in advance: the first time, that takes longer than a frame of the slide.
void SwipePager::prepareNextPage()
{
    if (_page + 1 < pageAll() && !_pages[size_t(_page + 1)])
        makePage(_page + 1)->snapshot({stageWidth, stageHeight}, _box->toStage({}));
}

void SwipePager::showArrows(bool left, bool right)
{
    if (_leftBtn)
        _leftBtn->setVisible(left);
    if (_rightBtn)
        _rightBtn->setVisible(right);
}

void SwipePager::showNumber()
{
    if (_pageTxt)
        _pageTxt->setText(QString("%1/%2ページ").arg(_page + 1).arg(pageAll()));
}

SwipePager::Block SwipePager::blockOf(int page) const
{
    const int pages = _setup.loads.pages > 0 ? _setup.loads.pages : pageAll();
    const int first = page / pages * pages;
    return {first * _setup.perPage, std::min((first + pages) * _setup.perPage, _setup.count)};
}

void SwipePager::loadCurrentImage()
{
    if (!_setup.loads.onLoad)
        return;
    const auto [first, end] = blockOf(_page);
    const auto load = [this, first = first](int i, const Handler<>& next) {
        makePage((first + i) / _setup.perPage);
        _setup.loads.onLoad(first + i, next);
    };
    _loading = loadInTurn(end - first, {this, load}, _setup.loads.order);
}

void SwipePager::unloadPreImage(const Block& block)
{
    if (_loading)
        _loading->stop();
    _loading = nullptr;
    for (int i = block.first; i < block.end; ++i) {
        if (_pages[size_t(i / _setup.perPage)])
            _setup.loads.onUnload(i);
    }
}
