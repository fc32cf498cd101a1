#include "classes/ground/stamem/GroundStrategySelect.h"

#include "classes/ground/stamem/GroundPattern.h"
#include "info/GroundInformation.h"
#include "runtime/Runtime.h"

static const SymbolClass<GroundStrategySelect> symbol("GroundStrategySelect");

void GroundStrategySelect::init(Handler<> onReturn)
{
    StrategySelect::init();
    setPosition(stageWidth / 2, stageHeight / 2);
    _returnBtn->onExecute(std::move(onReturn));
}

void GroundStrategySelect::onTapSelfBtn()
{
    const GroundInformation& ground = GroundInformation::instance();
    if (requirePlayerToPrepare())
        openStrategy(ground.isSelected ? ground.selectedIid : std::nullopt);
}
