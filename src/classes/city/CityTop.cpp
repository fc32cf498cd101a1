#include "classes/city/CityTop.h"

#include "classes/city/TownBanner.h"
#include "classes/city/community/CityAdminBoard.h"
#include "classes/city/community/CityCommunityPark.h"
#include "classes/city/exchange/CityExchange.h"
#include "classes/city/factory/CityFactory.h"
#include "classes/city/gacha/CityGacha.h"
#include "classes/city/help/CityHelp.h"
#include "classes/city/ranking/CityRanking.h"
#include "classes/city/shop/CityShop.h"
#include "classes/city/town/CityTown.h"

static const SymbolClass<CityTop> symbol("CityTop");

void CityTop::init(Handler<> onReady, Handler<> onFault)
{
    _onReady = std::move(onReady);
    _newBtn->setTouchable(false);
    _secretary->setTouchable(false);
    _reviewBtn->setVisible(false);

    call("readTownInfo", {}, {this, &CityTop::onSuccessRead}, std::move(onFault));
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
    _gachaBtn->onExecute({this, &CityTop::onTapGachaBtn});
    _exchangeBtn->onExecute({this, &CityTop::onTapExchangeBtn});
    _factoryBtn->onExecute({this, &CityTop::onTapFactoryBtn});
    _townBtn->on(Event::Tap, {this, &CityTop::onTapTownBtn});
    _rankingBtn->onExecute({this, &CityTop::onTapRankingBtn});
    _communityParkBtn->onExecute({this, &CityTop::onTapCommunityParkBtn});
    _helpCenterBtn->onExecute({this, &CityTop::onTapHelpCenterBtn});
    _adminBoardBtn->on(Event::Tap, {this, &CityTop::onTapAdminBoardBtn});
}

void CityTop::welcome()
{
    _secretary->onSpeak(_msg);
    addTownBanner();
}

SubScreen::Options CityTop::overHub()
{
    SocialInfo::instance().removeAdBanner();
    return {.replaces = {_secretary}, .menu = MenuLayout{}, .onBack = {this, &CityTop::welcome}};
}

SubScreen::Options CityTop::overEverything(SubScreen::Place place)
{
    SocialInfo::instance().removeAdBanner();
    return {.place = place, .onBack = {this, addTownBanner}};
}

void CityTop::onTapShopBtn()
{
    _facility.show<CityShop>(overHub()).init(_facility.back());
}

void CityTop::onTapGachaBtn()
{
    _facility.show<CityGacha>(overHub()).init(_facility.back());
}

void CityTop::onTapExchangeBtn()
{
    _facility.show<CityExchange>(overHub()).init(_facility.back());
}

void CityTop::onTapFactoryBtn()
{
    _facility.show<CityFactory>(overHub()).init(_facility.back());
}

void CityTop::onTapTownBtn()
{
    _facility.open<CityTown>(overEverything()).init(_facility.ready(), _facility.back());
}

void CityTop::onTapRankingBtn()
{
    _facility.open<CityRanking>(overEverything()).init(_facility.ready(), _facility.back());
}

void CityTop::onTapCommunityParkBtn()
{
    _facility.open<CommentBoard>(overEverything(SubScreen::Dialog))
        .init(cityCommunityPark(), _facility.ready(), _facility.back());
}

void CityTop::onTapHelpCenterBtn()
{
    _facility.open<CityHelp>(overEverything()).init(_facility.ready(), _facility.back());
}

void CityTop::onTapAdminBoardBtn()
{
    if (CityAdminBoard::admitUser())
        _facility.show<CityAdminBoard>(overEverything()).init(_facility.back());
}
