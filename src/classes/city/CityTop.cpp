#include "classes/city/CityTop.h"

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
}

SubScreen::Options CityTop::overHub()
{
    return {.replaces = {_secretary}, .menu = MenuLayout{}, .onBack = {this, &CityTop::welcome}};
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
    _facility.open<CityTown>({.place = SubScreen::Stage}).init(_facility.ready(), _facility.back());
}

void CityTop::onTapRankingBtn()
{
    _facility.open<CityRanking>({.place = SubScreen::Stage}).init(_facility.ready(), _facility.back());
}

void CityTop::onTapCommunityParkBtn()
{
    _facility.open<CommentBoard>({.place = SubScreen::Dialog})
        .init(cityCommunityPark(), _facility.ready(), _facility.back());
}

void CityTop::onTapHelpCenterBtn()
{
    _facility.open<CityHelp>({.place = SubScreen::Stage}).init(_facility.ready(), _facility.back());
}

void CityTop::onTapAdminBoardBtn()
{
    if (CityAdminBoard::admitUser())
        _facility.show<CityAdminBoard>({.place = SubScreen::Stage}).init(_facility.back());
}
