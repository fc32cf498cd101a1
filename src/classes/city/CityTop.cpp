#include "classes/city/CityTop.h"

#include "classes/city/help/CityHelp.h"
#include "classes/city/ranking/CityRanking.h"
#include "classes/city/shop/CityShop.h"
#include "classes/city/town/CityTown.h"
#include "runtime/Runtime.h"
#include "social/SocialInfo.h"

namespace {

using std::chrono::milliseconds;

const SymbolClass<CityTop> symbol("CityTop");

constexpr QPointF bannerPlace(248, 0);
constexpr milliseconds requestInterval = 24h;

// Until the user may write to the operators again; none when that is now.
std::optional<milliseconds> waitForRequest()
{
    const qint64 sent = SocialInfo::instance().getSharedObject("adminBoard")->data["time"].integer();
    const milliseconds passed(Runtime::instance().clock.deviceTime() - sent);
    if (sent == 0 || passed > requestInterval)
        return {};
    return requestInterval - passed;
}

} // namespace

void CityTop::init(Handler<> onReady, Handler<> onFault)
{
    _onReady = std::move(onReady);
    _newBtn->setTouchable(false);
    _secretary->setTouchable(false);
    _reviewBtn->setVisible(false);

    SocialInfo& info = SocialInfo::instance();
    info.amfService(
        {this, &CityTop::onSuccessRead}, {}, "DOZID.readTownInfo", {{"session_id", info.seid}}, std::move(onFault));
}

void CityTop::remove()
{
    Screen::remove();
    _review->remove();
    SocialInfo::instance().removeAdBanner();
}

void CityTop::onSuccessRead(const Value& reply)
{
    _msg = reply["secretary_msg"].text();
    _onReady();
    wireButtons();
    welcome();
    _review->init();
}

void CityTop::wireButtons()
{
    _shopBtn->onExecute({this, &CityTop::onTapShopBtn});
    _townBtn->on(Event::Tap, {this, &CityTop::onTapTownBtn});
    _rankingBtn->onExecute({this, &CityTop::onTapRankingBtn});
    _helpCenterBtn->onExecute({this, &CityTop::onTapHelpCenterBtn});
    _adminBoardBtn->on(Event::Tap, {this, &CityTop::onTapAdminBoardBtn});
}

void CityTop::addAdBanner()
{
    SocialInfo::instance().addAdBanner(bannerPlace.x(), bannerPlace.y());
}

void CityTop::welcome()
{
    _secretary->onSpeak(_msg);
    addAdBanner();
}

SubScreen::Options CityTop::overHub()
{
    SocialInfo::instance().removeAdBanner();
    return {.replaces = {_secretary}, .menu = MenuLayout{}, .onBack = {this, &CityTop::welcome}};
}

SubScreen::Options CityTop::overEverything()
{
    SocialInfo::instance().removeAdBanner();
    return {.place = SubScreen::Stage, .onBack = {this, &CityTop::addAdBanner}};
}

void CityTop::onTapShopBtn()
{
    _facility.show<CityShop>(overHub()).init(_facility.back());
}

void CityTop::onTapTownBtn()
{
    _facility.open<CityTown>(overEverything()).init(_facility.ready(), _facility.back());
}

void CityTop::onTapRankingBtn()
{
    _facility.open<CityRanking>(overEverything()).init(_facility.ready(), _facility.back());
}

void CityTop::onTapHelpCenterBtn()
{
    _facility.open<CityHelp>(overEverything()).init(_facility.ready(), _facility.back());
}

void CityTop::onTapAdminBoardBtn()
{
    if (const std::optional<milliseconds> rest = waitForRequest()) {
        const QString time = QString("（残り%1時間%2分）").arg(*rest / 1h).arg(*rest % 1h / 1min);
        return SocialInfo::instance().alert("運営への要望は24時間に1度送信できます。", time);
    }
}
