#include "classes/city/factory/CityFactory.h"

#include "classes/city/factory/CityFactoryAddStatus.h"
#include "classes/city/factory/CityFactoryAvilityPowerUp.h"
#include "classes/city/factory/CityFactoryAvilityRanking.h"
#include "classes/city/factory/CityFactoryMaterialBook.h"
#include "classes/common/rules/RulesPanel.h"

static const SymbolClass<CityFactory> symbol("CityFactory");

void CityFactory::init(Handler<> onReturn)
{
    _girl->setTouchable(false);
    _addStatusBtn->onExecute({this, &CityFactory::openFlow<CityFactoryAddStatus>});
    _powerUpBtn->onExecute({this, &CityFactory::openFlow<CityFactoryAvilityPowerUp>});
    _materialBookBtn->onExecute({this, &CityFactory::openPage<CityFactoryMaterialBook>});
    _rankingBtn->onExecute({this, &CityFactory::openPage<CityFactoryAvilityRanking>});
    _explainBtn->onExecute({this, &CityFactory::onTapExplainBtn});
    _returnBtn->onExecute(std::move(onReturn));
    welcome();
}

template <class Flow>
void CityFactory::openFlow()
{
    _page.open<Flow>(leaveTop({this, &CityFactory::bringGirlForward})).init(_girl, _page.ready(), _page.back());
}

template <class Page>
void CityFactory::openPage()
{
    _page.open<Page>(leaveTop({this, &CityFactory::onShowPage})).init(_page.ready(), _page.back());
}

SubScreen::Options CityFactory::leaveTop(Handler<> onShow)
{
    return {.replaces = {_top}, .onShow = std::move(onShow), .onBack = {this, &CityFactory::welcome}};
}

void CityFactory::onTapExplainBtn()
{
    _page.open(leaveTop({this, &CityFactory::onShowPage}), create<RulesPanel>("CityFactoryExplanation"))
        .init("readAbilityInfo", _page.ready(), _page.back());
}

// Puts the girl in front, so that she is not darkened with the room.
void CityFactory::bringGirlForward()
{
    addChild(_girl);
}

void CityFactory::onShowPage()
{
    bringGirlForward();
    _girl->fallSilent();
}

void CityFactory::welcome()
{
    _girl->say("ここはアビリティを強化する工場だよ。項目を追加したり強くしたりできるよ。");
}
