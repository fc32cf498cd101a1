#include "classes/common/maker/SelectAvatarFrame.h"

#include "runtime/Library.h"

#include <cmath>

namespace {

const SymbolClass<SelectAvatarFrame> symbol("SelectAvatarFrame");

constexpr int perPage = 7;
constexpr double columnWidth = 141;
constexpr double rowY = 68;
constexpr double farthestTap = 40;
constexpr Seconds pickPause = 1s;
constexpr double pausingOpacity = 0.6;
constexpr int plainFrame = 1;
constexpr int wornFrame = 2;

} // namespace

void SelectAvatarFrame::open(const QString& key, const Value& list, const Value& worn, Handler<int> onPick)
{
    close();
    _key = key;
    _list = list;
    _worn = worn;
    _onPick = std::move(onPick);
    setVisible(true);
    on(Event::Press, {this, [this](const Event& press) { _pressedAt = press.position.x(); }});
    _pager->init({.count = list.size(),
        .perPage = perPage,
        .onMake = {this, &SelectAvatarFrame::makeEntry},
        .loads = {.onLoad = {this, [this](int i, const Handler<>& next) { _entries[i].icon->load(next); }},
            .onUnload = {this, [this](int i) { _entries[i].icon->remove(); }},
            .order = {.pause = FashionIcon::pause}},
        .onTurn = {this, [this] { _isTurning = true; }},
        .onTurned = {this, [this] { _isTurning = false; }}});
}

void SelectAvatarFrame::close()
{
    endLife();
    _pager->remove();
    for (const auto& [i, entry] : _entries)
        entry.icon->remove();
    _entries.clear();
    stopTweens(_box);
    _box->setOpacity(1);
    _isPausing = _isTurning = false;
    setVisible(false);
}

// The icons are pale meanwhile, so that a tap without effect surprises nobody.
void SelectAvatarFrame::pause()
{
    _isPausing = true;
    _box->setOpacity(pausingOpacity);
    tween(_box, pickPause, {.opacity = 1, .ease = Ease::SineIn}, {this, [this] { _isPausing = false; }});
}

void SelectAvatarFrame::makeEntry(int i, Container* page)
{
    const Entry entry{
        create<ButtonMotion>("MakerFashionBtn"), make<FashionIcon>(FashionItem{_key, _list["path"].text(), _list[i]})};
    entry.button->setName(QString("fashion%1Btn").arg(i));
    entry.button->part<>("box").addChild(entry.icon);
    entry.button->setPosition(columnWidth * (1 + i % perPage), rowY);
    entry.button->on(Event::Tap, {this, [=, this](const Event& tap) { onTapFashionBtn(i, tap); }});
    page->addChild(entry.button);
    _entries[i] = entry;
    markWorn();
}

void SelectAvatarFrame::markWorn()
{
    for (const auto& [i, entry] : _entries)
        entry.button->gotoAndStop(_list[i]["bid"] == _worn ? wornFrame : plainFrame);
}

void SelectAvatarFrame::onTapFashionBtn(int i, const Event& tap)
{
    if (_isPausing || _isTurning || std::abs(tap.position.x() - _pressedAt) >= farthestTap)
        return;
    _worn = _list[i]["bid"];
    markWorn();
    pause();
    _onPick(i);
}
