#include "classes/ground/banner/GroundBanner.h"

#include "classes/ground/banner/GroundBannerDetail.h"
#include "qn/util/LoadChain.h"
#include "runtime/Tween.h"

static const SymbolClass<GroundBanner> symbol("GroundBanner");

namespace {

constexpr QSizeF pictureSize(266, 70);
constexpr Seconds showing = 3s;
constexpr Seconds sliding = 0.2s;

} // namespace

void GroundBanner::init(const Value& infoList)
{
    _announcements = infoList.packed();
    setVisible(false); // until there is something to show
    if (_announcements.size() == 0)
        return;
    loadInTurn(_announcements.size(), {this, &GroundBanner::loadPicture},
        {.onCompleteAll = {this, &GroundBanner::onCompletePictures}});
}

void GroundBanner::loadPicture(int i, const Handler<>& next)
{
    _pictures.push_back(make<BannerPicture>());
    _pictures.back()->load(_announcements[i]["banner"].text(), next);
}

void GroundBanner::onCompletePictures()
{
    for (const Ref<BannerPicture>& picture : _pictures) {
        picture->setWidth(pictureSize.width());
        picture->setHeight(pictureSize.height());
    }
    _box->addChild(_pictures.front());
    setVisible(true);
    on(Event::Tap, {this, &GroundBanner::onTap});
    if (_pictures.size() > 1)
        every(showing, {this, &GroundBanner::turn});
}

void GroundBanner::turn()
{
    BannerPicture* const last = _pictures[_current];
    _current = (_current + 1) % _pictures.size();
    BannerPicture* const next = _pictures[_current];
    next->setX(pictureSize.width());
    _box->addChild(next);
    tween(last, sliding, {.x = -pictureSize.width(), .ease = Ease::Linear}, {last, [=] { last->removeFromParent(); }});
    tween(next, sliding, {.x = 0, .ease = Ease::Linear});
}

void GroundBanner::onTap()
{
    GroundBannerDetail& detail = _detail.open<GroundBannerDetail>({.place = SubScreen::Dialog});
    detail.init(_announcements[_current]["content"], _detail.ready(), _detail.back());
}
