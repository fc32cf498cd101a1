#include "classes/city/gacha/CityGacha.h"

#include "classes/city/TownBanner.h"
#include "classes/city/gacha/CityGachaDetail.h"

static const SymbolClass<CityGacha> symbol("CityGacha");

void CityGacha::init(Handler<> onReturn)
{
    addTownBanner();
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
    _detail.open<CityGachaDetail>({.onBack = {this, addTownBanner}}).init(kind, _detail.ready(), _detail.back());
}
