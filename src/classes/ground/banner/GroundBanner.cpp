#include "classes/ground/banner/GroundBanner.h"

#include "classes/ground/banner/GroundBannerDetail.h"
#include "platform/Settings.h"
#include "qn/util/LoadChain.h"
#include "runtime/Tween.h"

static const SymbolClass<GroundBanner> symbol("GroundBanner");

constexpr QSizeF pictureSize(266, 70);
constexpr Seconds showing = 3s;
constexpr Seconds sliding = 0.2s;

void GroundBanner::init(const Value& infoList)
{
    for (const Value& record : infoList)
        _announcements.push_back({record});
    setVisible(false); // until there is something to show
    loadInTurn(int(_announcements.size()), {this, &GroundBanner::loadPicture},
        {.onCompleteAll = {this, &GroundBanner::onCompletePictures}});
}

void GroundBanner::loadPicture(int i, const Handler<>& next)
{
    const Announcement& announcement = _announcements[size_t(i)];
    announcement.picture->loadDirectly(
        Settings::instance().dataUrl(), announcement.record["banner"].text(), {this, next});
}

void GroundBanner::onCompletePictures()
{
    std::erase_if(_announcements, [](const Announcement& each) { return !each.picture->hasPicture(); });
    if (_announcements.empty())
        return;
    for (const Announcement& announcement : _announcements) {
        announcement.picture->setWidth(pictureSize.width());
        announcement.picture->setHeight(pictureSize.height());
    }
    _box->addChild(_announcements.front().picture);
    setVisible(true);
    on(Event::Tap, {this, &GroundBanner::onTap});
    if (_announcements.size() > 1)
        every(showing, {this, &GroundBanner::turn});
}

void GroundBanner::turn()
{
    LoaderUtil* const last = _announcements[_current].picture;
    _current = (_current + 1) % _announcements.size();
    LoaderUtil* const next = _announcements[_current].picture;
    next->setX(pictureSize.width());
    _box->addChild(next);
    tween(last, sliding, {.x = -pictureSize.width(), .ease = Ease::Linear}, {last, [=] { last->removeFromParent(); }});
    tween(next, sliding, {.x = 0, .ease = Ease::Linear});
}

void GroundBanner::onTap()
{
    GroundBannerDetail& detail = _detail.open<GroundBannerDetail>({.place = SubScreen::Dialog});
    detail.init(_announcements[_current].record["content"], _detail.ready(), _detail.back());
}
