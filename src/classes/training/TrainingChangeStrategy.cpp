#include "classes/training/TrainingChangeStrategy.h"

#include "classes/common/tactics/StrategySelect.h"

static const SymbolClass<TrainingChangeStrategy> symbol("TrainingChangeStrategy");

void TrainingChangeStrategy::init(Handler<> onReturn)
{
    _select.show<StrategySelect>().init();
    addChild(_closeBtn);
    _closeBtn->onExecute(std::move(onReturn));
}
