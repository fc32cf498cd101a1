#include "classes/common/tactics/StrategyNpcList.h"

static const SymbolClass<StrategyNpcList> symbol("StrategyNpcList");

void StrategyNpcList::init(Handler<> onReady, Handler<> onReturn, Handler<qint64> moveStrategyNpc)
{
    _onReady = std::move(onReady);
    _moveStrategyNpc = std::move(moveStrategyNpc);
    _returnBtn->onExecute(std::move(onReturn));
    call("readTeamDefaultPlayer", {}, {this, &StrategyNpcList::onSuccessRead});
}

void StrategyNpcList::onSuccessRead(const Value& reply)
{
    _pager->init({.players = reply["players"], .onChoose = {this, &StrategyNpcList::onChoose}});
    _onReady();
}
