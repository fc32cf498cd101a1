#include "classes/city/exchange/CityExchange.h"

#include "classes/city/exchange/CityExchangeCollectList.h"
#include "classes/city/exchange/CityExchangeList.h"

static const SymbolClass<CityExchange> symbol("CityExchange");

void CityExchange::init(Handler<> onReturn)
{
    _itemExchangeBtn->onExecute({this, &CityExchange::openList<CityExchangeList>});
    _recruitBtn->onExecute({this, &CityExchange::openList<CityExchangeCollectList>});
    _returnBtn->onExecute(std::move(onReturn));
    _character->onSpeak("ここは、交換所よ。獲得したアイテムを交換したり、募集したりできるよ。");
}

template <class List>
void CityExchange::openList()
{
    _list.open<List>().init(_list.ready(), _list.back());
}
