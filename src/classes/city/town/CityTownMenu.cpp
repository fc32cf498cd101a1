#include "classes/city/town/CityTownMenu.h"

static const SymbolClass<CityTownMenu> symbol("CityTownMenu");

void CityTownMenu::init(Handler<> onReady, const Handler<>& onReturn, Handler<const Value&> moveResort)
{
    _onReady = std::move(onReady);
    _moveResort = std::move(moveResort);
    setWayBack(onReturn);
    call("readTeamResortHub", {}, {this, &CityTownMenu::onSuccessRead});
}

void CityTownMenu::onSuccessRead(const Value& reply)
{
    for (const Value& spot : reply["list"]) {
        const Ref<Clip> area = create("CityInvisibleBtn");
        area->setPosition(spot["posx"].number(), spot["posy"].number());
        area->on(Event::Tap, {this, [this, spot] { _moveResort(spot["nid"]); }});
        _box->addChild(area);
    }
    loadPicture(reply, _onReady);
}
