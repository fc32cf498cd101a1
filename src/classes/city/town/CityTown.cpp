#include "classes/city/town/CityTown.h"

#include "classes/city/town/CityTownMenu.h"
#include "classes/city/town/CityTownResort.h"

static const SymbolClass<CityTown> symbol("CityTown");

void CityTown::init(Handler<> onReady, Handler<> onReturn)
{
    CityTownMenu& map = _mapPlace.show<CityTownMenu>();
    _map = &map;
    map.init(std::move(onReady), std::move(onReturn), {this, &CityTown::moveResort});
}

void CityTown::moveResort(const Value& nid)
{
    _resort.open<CityTownResort>({.replaces = {_map.get()}}).init(nid, _resort.ready(), _resort.back());
}
