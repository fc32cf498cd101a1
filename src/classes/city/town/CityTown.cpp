#include "classes/city/town/CityTown.h"

#include "classes/city/town/CityTownResort.h"

static const SymbolClass<CityTown> symbol("CityTown");

void CityTown::init(Handler<> onReady, const Handler<>& onReturn)
{
    _map->init(std::move(onReady), onReturn, {this, &CityTown::moveResort});
}

void CityTown::moveResort(const Value& nid)
{
    _resort.open<CityTownResort>({.replaces = {_map}}).init(nid, _resort.ready(), _resort.back());
}
