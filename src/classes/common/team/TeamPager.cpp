#include "classes/common/team/TeamPager.h"

#include "social/SocialInfo.h"

constexpr QPointF bannerPlace(410, 3); // clear of the close button

void TeamPager::read(const QString& command, Value args, Handler<> onReady, Handler<> onReturn)
{
    _onReady = std::move(onReady);
    _closeBtn->onExecute(onReturn);

    SocialInfo& info = SocialInfo::instance();
    info.removeAdBanner();
    call(command, args, {this, &TeamPager::onSuccessRead}, std::move(onReturn));
}

void TeamPager::remove()
{
    Screen::remove();
    _pager->remove();
    SocialInfo::instance().removeAdBanner();
}

void TeamPager::onSuccessRead(const Value& reply)
{
    _pages = makePages(reply);
    _pager->init({.count = int(_pages.size()), .onMake = {this, &TeamPager::placePage}});
    addBanner();
    _onReady();
}

void TeamPager::addBanner()
{
    SocialInfo::instance().addAdBanner(bannerPlace.x(), bannerPlace.y());
}
