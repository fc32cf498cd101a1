#include "classes/common/tactics/StrategyNpcList.h"

static const SymbolClass<StrategyNpcList> symbol("StrategyNpcList");

void StrategyNpcList::init(Handler<> onReady, Handler<> onReturn, Handler<qint64> moveStrategyNpc)
{
    _moveStrategyNpc = std::move(moveStrategyNpc);
    ReadingPage::init(std::move(onReady), std::move(onReturn));
}

void StrategyNpcList::build(const Value& reply)
{
    _pager->init({.players = reply["players"], .onChoose = {this, &StrategyNpcList::onChoose}});
}
