#include "classes/city/gacha/CityGacha.h"

#include "classes/city/gacha/CityGachaDetail.h"

static const SymbolClass<CityGacha> symbol("CityGacha");

void CityGacha::init(Handler<> onReturn)
{
    _character->onSpeak("ここは、がちゃタウンだよ。チケットやQN$でがちゃを回す事ができるよ。");
    for (const GachaKind& kind : gachaKinds)
        part<ButtonMotion>(kind.button).onExecute({this, [this, &kind] { openKind(kind); }});
    _returnBtn->onExecute(std::move(onReturn));
}

void CityGacha::openKind(const GachaKind& kind)
{
    _detail.open<CityGachaDetail>().init(kind, _detail.ready(), _detail.back());
}
