#include "classes/common/tactics/StrategySelect.h"

#include "classes/common/tactics/StrategyNpcList.h"
#include "classes/common/tactics/StrategyScreen.h"

static const SymbolClass<StrategySelect> symbol("StrategySelect");

void StrategySelect::init()
{
    _selfBtn->onExecute({this, &StrategySelect::onTapSelfBtn});
    _npcBtn->onExecute({this, &StrategySelect::onTapNpcBtn});
}

void StrategySelect::onTapNpcBtn()
{
    _npcList.open<StrategyNpcList>({.replaces = {_main}})
        .init(_npcList.ready(), _npcList.back(), {this, &StrategySelect::moveStrategyNpc});
}

void StrategySelect::openStrategy(std::optional<qint64> iid)
{
    _strategy.open<StrategyScreen>({.replaces = {_main, _npcList.shown()}})
        .init(teamStrategy, _strategy.ready(), _strategy.back(), iid);
}
