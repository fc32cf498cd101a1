#include "classes/common/fashion/SelectAvatarFrame.h"

#include "classes/common/library/Amount.h"
#include "classes/common/library/ChosenMark.h"
#include "runtime/Library.h"

#include <cmath>

static const SymbolClass<SelectAvatarFrame> symbol("SelectAvatarFrame");

constexpr int perPage = 7;
constexpr double columnWidth = 141;
constexpr double rowY = 68;
constexpr double farthestTap = 40;
constexpr Seconds pickPause = 1s;
constexpr double pausingOpacity = 0.4;

void SelectAvatarFrame::open(FashionList list)
{
    close();
    _list = std::move(list);
    setVisible(true);
    on(Event::Press, {this, [this](const Event& press) { _pressedAt = press.position.x(); }});
    _pager->init({.count = int(_list.items.size()),
        .perPage = perPage,
        .onMake = {this, &SelectAvatarFrame::makeEntry},
        .loads = {.onLoad = {this, [this](int i, const Handler<>& next) { _entries[i].icon->load(next); }},
            .onUnload = {this, [this](int i) { _entries[i].icon->remove(); }},
            .order = {.pause = FashionIcon::pause}},
        .onTurn = {this, [this] { _isTurning = true; }},
        .onTurned = {this, [this] { _isTurning = false; }}});
    if (!_list.picksAtOnce)
        pause();
}

void SelectAvatarFrame::close()
{
    endLife();
    _pager->remove();
    _entries.clear();
    stopTweens(_pauseMc);
    _pauseMc->setTouchable(false);
    _pauseMc->setVisible(false);
    _isPausing = _isTurning = false;
    setVisible(false);
}

// Ignores picks for a second. The icons are pale meanwhile, so that a tap without effect surprises nobody.
void SelectAvatarFrame::pause()
{
    _isPausing = true;
    _pauseMc->setVisible(true);
    _pauseMc->setOpacity(pausingOpacity);
    tween(_pauseMc, pickPause, {.opacity = 0, .ease = Ease::SineIn}, {this, &SelectAvatarFrame::endPause});
}

void SelectAvatarFrame::endPause()
{
    _isPausing = false;
    _pauseMc->setVisible(false);
}

void SelectAvatarFrame::makeEntry(int i, Container* page)
{
    const Value& item = _list.items[i];
    const bool isNone = _list.zeroIsNone && item["bid"].integer() == 0;
    const Ref<Clip> tile = create(_list.tile);
    tile->setPosition(columnWidth * (1 + i % perPage), rowY);
    if (TextField* const priceTxt = tile->find<TextField>("priceTxt"))
        showAmount(priceTxt, item["price"].integer(), "QN$", Qt::white);
    if (ButtonMotion* const deleteBtn = tile->find<ButtonMotion>("deleteBtn")) {
        deleteBtn->setName(QString("delete%1Btn").arg(i));
        deleteBtn->setVisible(!isNone);
        deleteBtn->onExecute({this, [=, this] { onTapDeleteBtn(i); }}, {.x = farthestTap});
    }

    const Entry entry{&tile->part<ButtonMotion>("btn"),
        make<FashionIcon>(FashionItem{_list.key, _list.path, item, _list.position, isNone})};
    entry.button->setName(QString("fashion%1Btn").arg(i));
    entry.button->part<>("box").addChild(entry.icon);
    entry.button->on(Event::Tap, {this, [=, this](const Event& tap) { onTapFashionBtn(i, tap); }});
    page->addChild(tile);
    _entries[i] = entry;
    showMark();
}

void SelectAvatarFrame::showMark()
{
    for (const auto& [i, entry] : _entries)
        markChosen(*entry.button, _list.items[i]["bid"].text() == _list.marked.text());
}

void SelectAvatarFrame::onTapFashionBtn(int i, const Event& tap)
{
    if (_isPausing || _isTurning || std::abs(tap.position.x() - _pressedAt) >= farthestTap)
        return;
    _list.marked = _list.items[i]["bid"];
    showMark();
    pause();
    _list.onPick(_list.items[i]);
}

void SelectAvatarFrame::onTapDeleteBtn(int i)
{
    if (!_isTurning)
        _list.onDelete(_list.items[i]);
}
