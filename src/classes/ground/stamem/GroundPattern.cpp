#include "classes/ground/stamem/GroundPattern.h"

#include "info/GroundInformation.h"
#include "social/Screen.h"

static const SymbolClass<GroundPatternPlate> symbol("GroundPatternPlate");

GroundPatternPlate::GroundPatternPlate()
{
    const int pattern = GroundInformation::instance().formationType;
    _typeTxt->setText(pattern == 0 ? "AUTO" : QString("パターン%1").arg(pattern));
}

bool requirePlayerToPrepare(bool ifUnknown)
{
    const GroundInformation& ground = GroundInformation::instance();
    if (!ground.isSelected || (ground.selectedIid ? *ground.selectedIid != 0 : ifUnknown))
        return true;
    tell("選抜キャラクターが未設定です。");
    return false;
}
