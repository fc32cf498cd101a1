#include "classes/city/CityTop.h"

#include "classes/city/community/CityAdminBoard.h"
#include "classes/city/exchange/CityExchange.h"
#include "classes/city/factory/CityFactory.h"
#include "classes/city/gacha/CityGacha.h"
#include "classes/city/help/CityHelp.h"
#include "classes/city/ranking/CityRanking.h"
#include "classes/city/shop/CityShop.h"
#include "classes/city/town/CityTown.h"
#include "classes/common/board/CommentBoard.h"

static const SymbolClass<CityTop> symbol("CityTop");

void CityTop::init(Handler<> onReady, Handler<> onFault)
{
    _onReady = std::move(onReady);
    _newBtn->setTouchable(false);
    _secretary->setTouchable(false);
    _reviewBtn->setVisible(false);

    call("readTownInfo", {}, {this, &CityTop::onSuccessRead}, std::move(onFault));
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
    _shopBtn->onExecute({this, &CityTop::enter<CityShop>});
    _gachaBtn->onExecute({this, &CityTop::enter<CityGacha>});
    _exchangeBtn->onExecute({this, &CityTop::enter<CityExchange>});
    _factoryBtn->onExecute({this, &CityTop::enter<CityFactory>});
    _townBtn->on(Event::Tap, {this, &CityTop::openPage<CityTown>});
    _rankingBtn->onExecute({this, &CityTop::openPage<CityRanking>});
    _communityParkBtn->onExecute({this, &CityTop::onTapCommunityParkBtn});
    _helpCenterBtn->onExecute({this, &CityTop::openPage<CityHelp>});
    _adminBoardBtn->on(Event::Tap, {this, &CityTop::onTapAdminBoardBtn});
}

void CityTop::welcome()
{
    _secretary->onSpeak(_msg);
}

template <class Facility>
void CityTop::enter()
{
    _facility.show<Facility>({.replaces = {_secretary}, .menu = MenuLayout(), .onBack = {this, &CityTop::welcome}})
        .init(_facility.back());
}

template <class Page>
void CityTop::openPage()
{
    _facility.open<Page>({.place = SubScreen::Stage}).init(_facility.ready(), _facility.back());
}

void CityTop::onTapCommunityParkBtn()
{
    const BoardMode ofAllUsers{.title = "コミュニティパーク",
        .backing = "CityCommunityParkBacking",
        .readCommand = "readUserCommunityMsg",
        .writeCommand = "writeUserCommunityMsg"};
    _facility.open<CommentBoard>({.place = SubScreen::Dialog}).init(ofAllUsers, _facility.ready(), _facility.back());
}

void CityTop::onTapAdminBoardBtn()
{
    if (CityAdminBoard::admitUser())
        _facility.show<CityAdminBoard>({.place = SubScreen::Stage}).init(_facility.back());
}
