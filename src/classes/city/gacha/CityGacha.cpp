#include "classes/city/gacha/CityGacha.h"

#include "classes/city/gacha/CityGachaDetail.h"
#include "classes/city/shop/ShopBanner.h"

static const SymbolClass<CityGacha> symbol("CityGacha");

void CityGacha::init(Handler<> onReturn)
{
    addShopBanner();
    _character->onSpeak("ここは、がちゃタウンだよ。チケットやQN$でがちゃを回す事ができるよ。");
    for (const GachaKind& kind : gachaKinds())
        part<ButtonMotion>(kind.button).onExecute({this, [this, &kind] { openKind(kind); }});
    _returnBtn->onExecute(std::move(onReturn));
}

void CityGacha::remove()
{
    Screen::remove();
    SocialInfo::instance().removeAdBanner();
}

void CityGacha::openKind(const GachaKind& kind)
{
    SocialInfo::instance().removeAdBanner();
    _detail.open<CityGachaDetail>({.onBack = {this, addShopBanner}}).init(kind, _detail.ready(), _detail.back());
}
